/*
 * Converts history items to database records and back, and builds the text keys that identify
 * them. The key functions for items and for records share `generateCompositeKey`, so a key
 * computed from a stored record equals the one it was first stored under. Shorter keys with the
 * same beginning serve to find all records of one transaction or of one address.
 */
import type { CoinType } from '@/coins/coinType.table';
import { ObjectUtils } from '@/utils/objects';
import type { RealmNFTInfo, RealmTransaction } from '../records';
import type { RecordOf } from '../schema';
import {
  getTimestampInSecs,
  getUpdatedAtDate,
  type HistoryEntity,
  type HistoryTransactionType,
} from './historyEntity';

/**
 * Optional fields are null here but undefined in a `HistoryEntity`, so the mapping converts them
 * in both directions.
 */
export type TransactionRecord = RecordOf<typeof RealmTransaction>;

/** Several NFTs may move in one transaction. */
export function generateCompositeKey(
  coinType: CoinType,
  userAddress: string,
  txId: string,
  transactionType = '',
  nft?: Pick<RealmNFTInfo, 'contractAddress' | 'tokenId'> | null,
): string {
  const piece = nft ? [nft.contractAddress, nft.tokenId] : [];
  // Coin type 3C, address 0xAB, ID 0x9 and type send give "3c-0xab-0x9-send". Without a type the
  // key still ends in "-", which closes the ID: "3c-0xab-0x9-" isn't a beginning of
  // "3c-0xab-0x91-send". Changing the order or the case here would orphan the keys already stored.
  return [coinType, userAddress, txId, transactionType, ...piece].join('-').toLowerCase();
}

/** The kind of a transaction may change while it is pending. */
export const beginningOfKey = ({ coinType, userAddress = '', txId }: HistoryEntity): string =>
  generateCompositeKey(coinType, userAddress, txId);

export const compositeKeyOf = ({
  coinType,
  userAddress = '',
  txId,
  transactionType,
  nft,
}: HistoryEntity): string => generateCompositeKey(coinType, userAddress, txId, transactionType, nft);

/**
 * Used when a stored record gets another coin type and needs a matching key. A null NFT adds
 * nothing, just like an absent one.
 */
export const compositeKeyOfRecord = ({
  coinType,
  userAddress,
  txId,
  txType,
  nft,
}: Omit<TransactionRecord, 'compositeKey'>): string =>
  generateCompositeKey(coinType, userAddress, txId, txType, nft);

export interface WalletAddresses {
  coinType: CoinType;
  addresses: string[];
}

/** The beginnings of the keys of a wallet's transactions, one for each address. */
export function generateCompositeKeysByWallets(wallets: WalletAddresses[]): string[] {
  // Lower-cased like the full keys, so that the two can be compared. Coin type 3C with addresses
  // 0xAB and 0xCD gives "3c-0xab" and "3c-0xcd"; a wallet without addresses adds nothing.
  return wallets.flatMap(({ coinType, addresses }) =>
    addresses.map(address => `${coinType}-${address}`.toLowerCase()),
  );
}

export const RealmTransactionMapper = {
  /**
   * `createdAt` is added by the repository. Each refresh of the history writes all of this anew from what the backend
   * says: what the user adds to a payment would be gone, and belongs into a record of its own.
   */
  mapToRealm(entity: HistoryEntity): Omit<TransactionRecord, 'createdAt'> {
    // An empty address counts as missing too, since the key would otherwise not say whose
    // transaction it is.
    const userAddress = ObjectUtils.checkNotNil(
      entity.userAddress || undefined,
      'RealmTransactionMapper.mapToRealmTransaction >>> userAddress is undefined.',
    );
    // Absent values become null and not undefined, because `Table.update` skips undefined: an old
    // error message would stay after the transaction succeeded.
    return {
      compositeKey: compositeKeyOf(entity),
      coinType: entity.coinType,
      userAddress,
      feeInfo: { amount: entity.feeInfo.amount ?? null, symbol: entity.feeInfo.symbol },
      amountInfo: { amount: entity.amountInfo.amount, symbol: entity.amountInfo.symbol },
      senders: entity.senders,
      receivers: entity.receivers,
      txId: entity.txId,
      txType: entity.transactionType ?? '',
      explorerUrl: entity.explorerUrl,
      confirmations: entity.confirmations,
      errorMessage: entity.errorMessage ?? null,
      updatedAt: getUpdatedAtDate(entity.timestamp),
      isRBF: entity.isRBF ?? false,
      nft: entity.nft
        ? {
            contractAddress: entity.nft.contractAddress,
            tokenId: entity.nft.tokenId,
            tokenSymbol: entity.nft.tokenSymbol,
            tokenName: entity.nft.tokenName,
          }
        : null,
    };
  },
};

export function mapFromRealm(stored: TransactionRecord): HistoryEntity {
  // Not an exact reverse: an absent `isRBF` was stored as false and comes back as false. The time
  // survives, as whole seconds were multiplied by 1000 and are divided again.
  return {
    coinType: stored.coinType,
    feeInfo: { amount: stored.feeInfo.amount ?? undefined, symbol: stored.feeInfo.symbol },
    amountInfo: { amount: stored.amountInfo.amount ?? '0', symbol: stored.amountInfo.symbol },
    senders: stored.senders,
    receivers: stored.receivers,
    transactionType: (stored.txType || undefined) as HistoryTransactionType | undefined,
    txId: stored.txId,
    explorerUrl: stored.explorerUrl,
    confirmations: stored.confirmations,
    errorMessage: stored.errorMessage ?? undefined,
    timestamp: getTimestampInSecs(stored.updatedAt),
    isRBF: stored.isRBF ?? undefined,
    nft: stored.nft ?? undefined,
    userAddress: stored.userAddress,
    localCreatedAt: stored.createdAt?.getTime(),
  };
}
