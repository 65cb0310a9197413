import type { CoinType } from '@/coins/coinType.table';
import type { RealmNFTInfo } from '../records';

/** The kinds of history items. Stored, so the values can't change. */
export enum HistoryTransactionType {
  SEND = 'send',
  RECEIVE = 'receive',
  SMART_CONTRACT = 'smart_contract',
  SEND_NFT = 'send_nft',
  RECEIVE_NFT = 'receive_nft',
  TRUST_SET = 'trustSet',
  /** A trust line whose limit was set to 0. */
  TRUST_END = 'trustEnd',
}

/** The confirmations of a payment that only this phone has listed: nobody else has said yet that the network has it. */
export const ONLY_LISTED_HERE = -1;

/** One item of the history. */
export interface HistoryEntity {
  coinType: CoinType;
  /** In coin units, as a decimal text. Empty if it isn't known. */
  amountInfo: { amount: string; symbol: string };
  feeInfo: { amount?: string; symbol: string };
  senders: string[];
  receivers: string[];
  /** Absent for a kind that this version doesn't know. */
  transactionType?: HistoryTransactionType;
  txId: string;
  explorerUrl: string;
  /** 0 or less while it is pending. */
  confirmations: number;
  errorMessage?: string;
  /** Whole seconds since 1970, as a decimal text. */
  timestamp: string;
  isRBF?: boolean;
  nft?: RealmNFTInfo;
  /** The user's address in this transaction. */
  userAddress?: string;
  /** When the app first stored it, in milliseconds since 1970. Only on items read from the database. */
  localCreatedAt?: number;
}

export const getTimestampInSecs = (date: Date): string => String(Math.round(date.getTime() / 1000));

export const getUpdatedAtDate = (timestamp: string): Date => new Date(Number.parseInt(timestamp, 10) * 1000);
