/**
 * Some chains have no history on the backend. Their transactions are stored when they are sent, and the chain's node
 * says what became of them.
 */
import type { TransactionReceipt } from 'ethers';
import { getMainCoin, isBtcCoin, isCustomEvm, isXrpToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { weiToEth } from '@/coins/units';
import {
  type HistoryEntity,
  HistoryTransactionType,
  ONLY_LISTED_HERE,
} from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { CoinUtils } from '@/services/coins/coinUtils';
import { type ChainAccess, getChainAccess } from '@/services/nodes/chainAccess';
import type { XrplRpcApi } from '@/services/nodes/xrplRpcApi';
import type { ZcashRpcApi } from '@/services/nodes/zcashRpcApi';
import type { SignedPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { isDeepEqual } from '@/utils/objects';
import { DAY, MINUTE, SECOND } from '@/utils/time';
import type { HistoryDataSource, HistoryQuery } from './historyInput';

/** Nobody lists what arrives there, nor what other phones send. */
export const listsOnlySent = (coinType: CoinType): boolean =>
  isCustomEvm(coinType) || coinType === CoinType.ZEC || isXrpToken(coinType);

export const NOT_RECORDED = 'Transaction failed to be recorded on the blockchain';
/** The XRP Ledger counts its seconds from 2000-01-01. */
const RIPPLE_EPOCH = 946_684_800;

const toFailed = (entity: HistoryEntity): HistoryEntity => ({
  ...entity,
  confirmations: 1,
  errorMessage: NOT_RECORDED,
});

/** The network has it, and no block yet. */
const toPending = (entity: HistoryEntity): HistoryEntity => ({ ...entity, confirmations: 0 });

/** Other people's payments, and those of other phones, have no record. */
export function tellRecords(entities: readonly HistoryEntity[]): void {
  for (const { txId, confirmations, errorMessage } of entities) {
    const isListed = confirmations !== ONLY_LISTED_HERE && errorMessage !== NOT_RECORDED;
    const news = errorMessage ? 'failed' : 'mined';
    if (isListed) signedPayments.note(txId, confirmations > 0 ? news : 'listed');
  }
}

/** A refused payment isn't shown. Its entry waits with its record: another node may have taken it. */
export function unlist(txId: string): void {
  const repository = getTransactionRepository();
  const [entry] = repository.queryTxsByFilter({ txId });
  repository.deleteTx(txId);
  signedPayments.keepEntry(txId, entry);
}

/** For a payment that went through after all. */
export function listAgain(txId: string): void {
  const repository = getTransactionRepository();
  const { entry } = signedPayments.find(txId) ?? {};
  const known = entry ? [entry] : repository.queryTxsByFilter({ txId });
  const lost = known.filter(({ errorMessage }) => entry || errorMessage === NOT_RECORDED);
  repository.createOrUpdateTxs(lost.map(one => ({ ...toPending(one), errorMessage: undefined })));
  if (entry) signedPayments.keepEntry(txId, undefined);
}

/** Nodes don't see a new transaction at the same moment, so missing ones stay pending for a minute. */
export function settleAsMissing(entity: HistoryEntity): HistoryEntity {
  const age = Date.now() - (entity.localCreatedAt ?? 0);
  // A timestamp in the future was written while the clock was wrong: treat it as old.
  return age >= 0 && age < MINUTE ? entity : toFailed(entity);
}

/**
 * A node that doesn't know a payment proves nothing: the next one may have it. It has failed once its chain says that it
 * can't be mined any more.
 */
async function settleByChain(
  entity: HistoryEntity,
  payment: SignedPayment,
  cardId: string,
): Promise<HistoryEntity> {
  const is = await getChainAccess()
    .findPayment(payment, cardId)
    .catch(() => undefined);
  if (is === 'mined') return { ...entity, confirmations: 1 };
  if (is === 'failed') return { ...entity, confirmations: 1, errorMessage: 'failure' };
  if (is === 'sent') return toPending(entity);
  return is === 'never' ? toFailed(entity) : entity;
}

/** Without a record of what was signed, nobody can ask whether it can still be mined. */
async function settleMissing(entity: HistoryEntity, cardId: string): Promise<HistoryEntity> {
  const payment = signedPayments.findOpen(entity.txId);
  if (payment) return settleByChain(entity, payment, cardId);
  return signedPayments.isLost(entity.txId) ? toFailed(entity) : settleAsMissing(entity);
}

/**
 * What another phone has sped up: the same payment is listed with another ID. Only for what was sent, as nobody else can take
 * that back.
 */
const findReplacing = (
  { transactionType, timestamp, ...entity }: HistoryEntity,
  listed: readonly HistoryEntity[],
): HistoryEntity | undefined =>
  transactionType === HistoryTransactionType.SEND
    ? listed.find(
        next =>
          next.transactionType === transactionType &&
          Number(next.timestamp) >= Number(timestamp) &&
          (['coinType', 'userAddress', 'amountInfo', 'receivers'] as const).every(name =>
            isDeepEqual(next[name], entity[name]),
          ),
      )
    : undefined;

/**
 * For items that came from the backend, and that it no longer lists. Another phone may have sent them: its chain is asked
 * once nodes have forgotten what they won't mine.
 */
export async function settleUnlisted(
  entity: HistoryEntity,
  cardId: string,
  listed: readonly HistoryEntity[] = [],
): Promise<HistoryEntity> {
  const { coinType, txId, senders, receivers, timestamp } = entity;
  if (isBtcCoin(coinType)) {
    const settled = await settleMissing(entity, cardId);
    // What was signed here may only be missing, until its chain says that its place is taken.
    const mayArrive = !settled.errorMessage && !!signedPayments.findOpen(txId);
    const replacing = mayArrive ? undefined : findReplacing(entity, listed);
    if (replacing) getTransactionRepository().replaceTx(entity, replacing);
    return replacing ?? settled;
  }
  if (signedPayments.find(txId)) return settleMissing(entity, cardId);
  const signedAt = Number(timestamp) * SECOND;
  const [fromAddress] = senders;
  if (!fromAddress || Math.abs(Date.now() - signedAt) < DAY) return entity;
  const mainCoinType = getMainCoin(coinType);
  const [recipient = ''] = receivers;
  const payment: SignedPayment = { txId, mainCoinType, fromAddress, recipient, signedAt, heard: 'sent' };
  return settleByChain(entity, payment, cardId);
}

type Settle = (entity: HistoryEntity) => Promise<HistoryEntity>;

/** All in parallel. If a lookup fails, the item stays as it is until the next refresh. */
const settleEach = (
  sourceName: string,
  entities: HistoryEntity[],
  settle: Settle,
): Promise<HistoryEntity[]> =>
  Promise.all(
    entities.map(entity =>
      settle(entity).catch(error => {
        console.warn(`${sourceName}.safeFetchHistoryEntity >> error=`, error);
        return entity;
      }),
    ),
  );

function stillPending(sourceName: string, entity: HistoryEntity): HistoryEntity {
  console.log(`${sourceName} >> Transaction is still pending. txId=${entity.txId}`);
  return toPending(entity);
}

type Receipt = Pick<TransactionReceipt, 'gasUsed' | 'gasPrice' | 'status'>;

export const HistoryDataSourceMapper = {
  mapHistoryFeeInfo: (
    feeInfo: HistoryEntity['feeInfo'],
    receipt?: Receipt | null,
  ): HistoryEntity['feeInfo'] =>
    receipt
      ? { amount: weiToEth(String(receipt.gasUsed * receipt.gasPrice)), symbol: feeInfo.symbol }
      : feeInfo,

  mapHistoryEntity: (entity: HistoryEntity, receipt?: Receipt | null): HistoryEntity => ({
    ...entity,
    feeInfo: HistoryDataSourceMapper.mapHistoryFeeInfo(entity.feeInfo, receipt),
    confirmations: receipt ? 1 : 0,
    errorMessage: receipt?.status === 0 ? 'failure' : undefined,
  }),
};

/** Custom networks, queried one after the other because their node may be small. */
export class CustomEvmHistoryDataSource implements HistoryDataSource {
  readonly #getChains: () => Pick<ChainAccess, 'getEvmProvider'>;

  constructor(getChains: () => Pick<ChainAccess, 'getEvmProvider'>) {
    this.#getChains = getChains;
  }

  async getHistories({ inputs, cardId }: HistoryQuery): Promise<HistoryEntity[]> {
    const settled: HistoryEntity[] = [];
    for (const { coinType, pendingTxs } of inputs) {
      settled.push(
        ...(await settleEach('CustomEvmHistoryDataSource', pendingTxs, async entity => {
          const provider = await this.#getChains().getEvmProvider(coinType);
          const transaction = await provider.getTransaction(entity.txId);
          if (!transaction) return settleMissing(entity, cardId);
          if (!transaction.blockHash || transaction.blockNumber === null) {
            return stillPending('CustomEvmHistoryDataSource', entity);
          }
          return HistoryDataSourceMapper.mapHistoryEntity(
            entity,
            await provider.getTransactionReceipt(entity.txId),
          );
        })),
      );
    }
    return settled;
  }
}

/** The Zcash node's error for a transaction that it doesn't know. */
const UNKNOWN_TO_ZCASH = -5;

function ignoreUnknown(error: unknown): undefined {
  if ((error as { code?: unknown }).code !== UNKNOWN_TO_ZCASH) throw error;
}

/** There is only one Zcash wallet, so only the first input is read. */
export class ZcashHistoryDataSource implements HistoryDataSource {
  readonly #getApi: () => Pick<ZcashRpcApi, 'getRawTransaction'>;

  constructor(getApi: () => Pick<ZcashRpcApi, 'getRawTransaction'>) {
    this.#getApi = getApi;
  }

  async getHistories({ inputs: [input], cardId }: HistoryQuery): Promise<HistoryEntity[]> {
    if (!input) return [];
    if (input.coinType !== CoinType.ZEC) {
      throw new Error('ZcashHistoryDataSource.getHistories >> coinType is not ZEC');
    }
    return settleEach('ZcashHistoryDataSource', input.pendingTxs, async entity => {
      const transaction = await this.#getApi().getRawTransaction(entity.txId).catch(ignoreUnknown);
      if (!transaction) return settleMissing(entity, cardId);
      const { blockhash, confirmations, time } = transaction;
      if (!blockhash || !confirmations) return stillPending('ZcashHistoryDataSource', entity);
      const explorerUrl = CoinUtils.getTxExploreUrlByCoinType(getMainCoin(entity.coinType), entity.txId);
      return { ...entity, confirmations, timestamp: String(time), explorerUrl };
    });
  }
}

export class XrplHistoryDataSource implements HistoryDataSource {
  readonly #getApi: () => Pick<XrplRpcApi, 'getTransaction'>;

  constructor(getApi: () => Pick<XrplRpcApi, 'getTransaction'>) {
    this.#getApi = getApi;
  }

  async getHistories({ inputs, cardId }: HistoryQuery): Promise<HistoryEntity[]> {
    if (!inputs.every(({ coinType }) => isXrpToken(coinType))) {
      throw new Error('XrplHistoryDataSource.getHistories >> coinType is not XRPL Token');
    }
    const pendingTxs = inputs.flatMap(input => input.pendingTxs);
    return settleEach('XrplHistoryDataSource', pendingTxs, async entity => {
      const { result } = await this.#getApi().getTransaction(entity.txId);
      if (result.status === 'error') {
        // Any other error says nothing about the payment.
        const isUnknown = !result.error || result.error === 'txnNotFound';
        return isUnknown ? settleMissing(entity, cardId) : entity;
      }
      if (!result.validated) return stillPending('XrplHistoryDataSource', entity);
      const code = result.meta?.TransactionResult;
      if (code !== 'tesSUCCESS') {
        return { ...entity, confirmations: 1, errorMessage: code ?? 'Transaction failed' };
      }
      const timestamp = result.date === undefined ? entity.timestamp : String(result.date + RIPPLE_EPOCH);
      return { ...entity, confirmations: 1, timestamp };
    });
  }
}
