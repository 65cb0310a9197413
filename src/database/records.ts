/** The record types of schema version 9. Their stored names can never change. */
import { boolean, date, indexed, integer, listOf, optional, real, record, recordOf, text } from './schema';

export const SCHEMA_VERSION = 9;

/**
 * Optional fields read as null until they are set, so a flag such as `paired` has three states,
 * and null isn't the same as false. The list isn't optional: without a value it is stored and read
 * as an empty list.
 */
export class RealmCard extends recordOf({
  name: 'Card',
  primaryKey: 'cardId',
  properties: {
    cardId: text,
    bleDeviceId: optional(text),
    onboarded: optional(boolean),
    onboardedAt: optional(date),
    cardLabel: optional(text),
    lostPairing: optional(boolean),
    isCardRecognized: optional(boolean),
    seVersion: optional(integer),
    mcuVersion: optional(text),
    paired: optional(boolean),
    locked: optional(boolean),
    walletCreated: optional(boolean),
    showDetail: optional(boolean),
    pairRemainTimes: optional(integer),
    accountDigest: optional(text),
    accountDigest20: optional(text),
    hasCardanoSeed: optional(boolean),
    manuallySortedCoinTypes: listOf<string>(),
    coinSortType: optional(text),
  },
}) {}

/** Stored inside its wallet, so it has neither a key nor a table. */
export interface RealmAddress {
  /**
   * Entries whose index isn't a whole number of 0 or more are dropped when the wallet is read.
   */
  index: number;
  address: string;
  label: string | null;
  keyId: string | null;
  balance: string | null;
  hidden: boolean | null;
  /** JSON text of a chain-specific object. */
  payload: string | null;
}

/**
 * Looks at these two fields only; the others are passed on as they were stored. An index of -1,
 * 1.5 or '0' fails. Writing back a list that was read through this filter removes the failed
 * entries for good.
 */
const isAddress = (entry: RealmAddress | null): boolean =>
  typeof entry?.address === 'string' && Number.isSafeInteger(entry.index) && entry.index >= 0;

/**
 * The addresses are one JSON text in the wallet's row, so changing a single address means storing
 * the whole list again.
 */
export class RealmWallet extends recordOf({
  name: 'Wallet',
  primaryKey: '_id',
  properties: {
    /** An object ID: 24 lower-case hexadecimal digits. */
    _id: text,
    cardId: indexed(text),
    coinType: text,
    coinName: optional(text),
    extendedKey: optional(text),
    addresses: listOf<RealmAddress>(isAddress),
    symbol: optional(text),
    decimals: optional(integer),
    explorerUrl: optional(text),
    enabled: optional(boolean),
  },
}) {}

/**
 * The rate is text and keeps its digits as received, unlike the points of a chart, which are
 * numbers. A null rate means that none is known.
 */
export class RealmCoinPrice extends recordOf({
  name: 'CoinPrice',
  primaryKey: 'coinType',
  properties: {
    coinType: text,
    usdRate: optional(text),
    priceChange24h: optional(text),
    assetTags: listOf<string>(),
    timestamp: date,
  },
}) {}

/**
 * A null amount and an unreadable one differ: `mapFromRealm` turns null into '0' for the
 * transferred amount, but into undefined for the fee.
 */
export interface RealmAmountInfo {
  amount: string | null;
  symbol: string;
}

/**
 * The contract address and token ID are part of the transaction's key. As text, a token ID above
 * 2^53 keeps all its digits.
 */
export interface RealmNFTInfo {
  contractAddress: string;
  tokenId: string;
  tokenSymbol: string;
  tokenName: string;
}

/**
 * `compositeKey` is derived from the coin type, user address, transaction ID, type and NFT.
 * Nothing here recomputes it, so a change to one of those needs a new key, and the record has to
 * be deleted and created again, as `renameTransactionsOfNetwork` does.
 */
export class RealmTransaction extends recordOf({
  name: 'Transaction',
  primaryKey: 'compositeKey',
  properties: {
    compositeKey: text,
    coinType: indexed(text),
    userAddress: indexed(text),
    feeInfo: record<RealmAmountInfo>({ amount: null, symbol: '' }),
    /** If it can't be read, the amount is unknown, and not zero. */
    amountInfo: record<RealmAmountInfo>({ amount: '', symbol: '' }),
    senders: listOf<string>(),
    receivers: listOf<string>(),
    txId: text,
    txType: text,
    explorerUrl: text,
    confirmations: indexed(integer),
    errorMessage: optional(text),
    updatedAt: indexed(date),
    createdAt: optional(date),
    isRBF: optional(boolean),
    nft: optional(record<RealmNFTInfo>({ contractAddress: '', tokenId: '', tokenSymbol: '', tokenName: '' })),
  },
}) {}

export class RealmCustomNetwork extends recordOf({
  name: 'CustomNetwork',
  primaryKey: 'chainId',
  properties: {
    /** With its EIP-155 prefix. */
    chainId: text,
    name: text,
    symbol: text,
    rpcUrl: text,
    explorerUrl: optional(text),
  },
}) {}

/**
 * `payload` and `extra` are plain text columns: unlike lists and embedded records, they aren't
 * converted to or from JSON here.
 */
export class RealmDelegation extends recordOf({
  name: 'Delegation',
  primaryKey: 'delegationId',
  properties: {
    delegationId: text,
    cardId: text,
    coinType: text,
    address: text,
    validatorAddress: text,
    validatorName: text,
    validatorProtocol: optional(text),
    validatorIconUrl: text,
    amount: text,
    status: text,
    reward: optional(text),
    expiration: optional(integer),
    excludeFromStakedTotal: optional(boolean),
    payloadType: optional(text),
    payload: optional(text),
    extra: optional(text),
    localPendingLifetimeMs: optional(integer),
    createdAt: date,
  },
}) {}

/**
 * Without a primary key, `find`, `update`, `delete`, `createOrUpdate` and `createOrReplaceMany`
 * throw for this table. Points are added with `createMany` and removed with `deleteWhere`, and the
 * table itself doesn't stop the same point from being stored twice.
 */
export class RealmPricePoint extends recordOf({
  name: 'PricePoint',
  properties: { coinType: text, searchKey: indexed(text), timestamp: date, usdRate: real },
}) {}

/** All kinds with a table. Addresses, amounts and NFTs are stored inside other records. */
export const RECORDS = [
  RealmCard,
  RealmWallet,
  RealmCoinPrice,
  RealmTransaction,
  RealmCustomNetwork,
  RealmDelegation,
  RealmPricePoint,
];
