import { removeHex0x } from 'card-sdk/utils/hex';
import { isDeepEqual } from '@/utils/objects';
import { lazy } from '@/utils/singleton';
import { getRealm } from '../getRealm';
import { type Realm, RealmWriter, type Table } from '../realm';
import { RealmTransaction } from '../records';
import type { HistoryEntity } from './historyEntity';
import {
  beginningOfKey,
  compositeKeyOf,
  generateCompositeKeysByWallets,
  mapFromRealm,
  RealmTransactionMapper,
  type TransactionRecord,
  type WalletAddresses,
} from './transactionMapper';

export interface TransactionFilter {
  /** All coins by default. */
  wallets?: WalletAddresses[];
  isPending?: boolean;
  /** With "0x" or without it. */
  txId?: string;
  /** 50 by default. With -1, there is none. */
  limit?: number;
}

interface PaidFilter {
  /** A pattern for `LIKE`, as all coins of a network begin alike. */
  coinType: string;
  /** A pattern for the stored list. */
  receivers: string;
  /** In lower case. Of others, their contract can say that they were sent, though nobody did. */
  officialTokens: readonly string[];
  /** Payments that are wanted whatever their receivers are. */
  txIds: readonly string[];
}

/** Uses the index for each prefix, instead of comparing every key with every prefix. */
const BEGINS_WITH_ANY = `rowid IN (
  SELECT stored.rowid FROM json_each(?) AS prefix CROSS JOIN "Transaction" AS stored
  ON stored.compositeKey >= prefix.value AND stored.compositeKey < prefix.value || char(1114111))`;

/** The wallet's own address has sent the transaction: it's also among those of the chain's own coin. */
const HAS_PAID_FEE = `txId IN (
  SELECT txId FROM "Transaction"
  WHERE coinType NOT LIKE '%:%' AND txType IN ('send', 'smart_contract') AND senders LIKE '%' || userAddress || '%')`;

/** Nobody has listed it yet, or only its chain has settled it: its fee comes from the backend, which may name another kind. */
const IS_OF_PHONE = `(confirmations <= 0 OR txType = 'send'
  AND CASE WHEN json_valid(feeInfo) THEN feeInfo ->> 'amount' END IS NULL)`;

/** What has failed paid nobody. Nor does it count that an NFT was sent: any contract can say so. */
const FIRST_PAYMENTS = `rowid IN (SELECT first FROM (
  SELECT rowid AS first, min(updatedAt) FROM "Transaction"
  WHERE txType = 'send' AND ifnull(errorMessage, '') = ''
  AND (coinType LIKE ? AND receivers LIKE ?
    AND (coinType NOT LIKE '%:%' OR lower(coinType) IN (SELECT value FROM json_each(?)) OR ${HAS_PAID_FEE})
    OR txId IN (SELECT value FROM json_each(?)))
  GROUP BY receivers))`;

/** The stored transaction history. */
export class TransactionRepository {
  readonly #writer: RealmWriter;
  readonly #transactions: Table<TransactionRecord>;

  constructor(realm: Realm) {
    this.#writer = new RealmWriter(realm, RealmTransaction);
    this.#transactions = realm.table(RealmTransaction);
  }

  get subscribe() {
    return this.#writer.subscribe;
  }

  /** The newest first. */
  queryTxsByFilter({ wallets, isPending, txId, limit = 50 }: TransactionFilter): HistoryEntity[] {
    if (wallets && !wallets.length) return [];
    const conditions: string[] = [];
    const args: string[] = [];
    if (wallets) {
      // The plus makes SQLite use the index on dates. Otherwise it would sort a wallet's whole history.
      conditions.push(`+${BEGINS_WITH_ANY}`);
      args.push(JSON.stringify(generateCompositeKeysByWallets(wallets)));
    }
    if (isPending !== undefined) conditions.push(isPending ? 'confirmations <= 0' : 'confirmations > 0');
    if (txId) {
      const id = removeHex0x(txId.toLowerCase());
      conditions.push('lower(txId) IN (?, ?)');
      args.push(id, `0x${id}`);
    }
    const where = conditions.join(' AND ') || undefined;
    // The index on dates has this order, so that SQLite needn't sort 20,000 rows. Few are pending: with the plus, it finds
    // them by their own index.
    const orderBy = `${isPending ? '+' : ''}updatedAt DESC, rowid DESC`;
    return this.#transactions.select({ where, args, orderBy, limit }).map(mapFromRealm);
  }

  /** The first payment to each recipient, the earliest first. */
  findFirstPayments({ coinType, receivers, officialTokens, txIds }: PaidFilter): HistoryEntity[] {
    const args = [coinType, receivers, JSON.stringify(officialTokens), JSON.stringify(txIds)];
    return this.#transactions
      .select({ where: FIRST_PAYMENTS, args, orderBy: '+updatedAt' })
      .map(mapFromRealm);
  }

  /** What is stored of the same payment. */
  find(entity: HistoryEntity): HistoryEntity | undefined {
    const stored = this.#transactions.find(compositeKeyOf(entity));
    return stored && mapFromRealm(stored);
  }

  /**
   * Stores all items in one transaction. For existing ones, only changed fields are written. What this phone has listed
   * with another kind goes. The newest come first in the list, and are stored last: among those of one block, that is their order.
   * Returns those that are new.
   */
  createOrUpdateTxs(entities: HistoryEntity[]): HistoryEntity[] {
    if (!entities.length) return [];
    const told = [entities.map(beginningOfKey), entities.map(compositeKeyOf)].map(keys =>
      JSON.stringify(keys),
    );
    return this.#writer.write(() => {
      this.#transactions.deleteWhere(
        `${IS_OF_PHONE} AND ${BEGINS_WITH_ANY} AND compositeKey NOT IN (SELECT value FROM json_each(?))`,
        told,
      );
      return [...entities].reverse().filter(entity => {
        const record = RealmTransactionMapper.mapToRealm(entity);
        const stored = this.#transactions.find(record.compositeKey);
        if (!stored) {
          this.#transactions.create({ ...record, createdAt: new Date() });
          return true;
        }
        const differing = Object.entries(record).filter(
          ([name, value]) => !isDeepEqual(stored[name as keyof TransactionRecord], value),
        );
        this.#transactions.update(record.compositeKey, Object.fromEntries(differing));
        return false;
      });
    });
  }

  /**
   * Replace-by-fee: only one of two transactions that spend the same outputs is mined, so the replaced one is deleted.
   */
  replaceTx(replaced: HistoryEntity, next: HistoryEntity): void {
    this.#writer.write(() => this.#transactions.delete(compositeKeyOf(replaced)));
    this.createOrUpdateTxs([next]);
  }

  deleteTx(txId: string): void {
    this.#writer.write(() => this.#transactions.deleteWhere('txId = ?', [txId]));
  }

  deleteTxsOf(wallets: WalletAddresses[]): void {
    // Including the separator after the address: another address may start with the same characters.
    const beginnings = generateCompositeKeysByWallets(wallets).map(beginning => `${beginning}-`);
    this.#writer.write(() => this.#transactions.deleteWhere(BEGINS_WITH_ANY, [JSON.stringify(beginnings)]));
  }

  deleteAll(): void {
    this.#writer.write(() => this.#transactions.deleteAll());
  }
}

export const getTransactionRepository = lazy(() => new TransactionRepository(getRealm()));
