import type { Transaction } from '@mysten/sui/transactions';
import type { RawData, SignRequest, TxFee } from '../wallet/rawData';

/** A version of an object such as a coin. Each version can be spent once. */
export interface ObjectReference {
  objectId: string;
  version: string;
  digest: string;
}

/** The transaction's expiration, as typed by Sui's library. */
export type SuiExpiration = NonNullable<ReturnType<Transaction['getData']>['expiration']>;

/** Amounts are in SUI; gas fields and raw units are in the smallest unit. */
export interface SuiFee extends TxFee {
  /** The coins that pay for gas, and for SUI payments. Empty if gas is paid from the address balance. */
  payment: ObjectReference[];
  gasPrice: string;
  gasBudget: string;
  expiration?: SuiExpiration;
  /** For token payments: the coin objects that are spent. */
  coinObjects?: ObjectReference[];
  withdrawalAmount?: string;
  /** What the coins of "Max" hold, if a payment doesn't take all there are. */
  held?: string;
  /** There are no coins to pay this fee: it can only be displayed. */
  isFallback?: true;
}

export interface SuiRawData extends RawData {
  fee?: Partial<SuiFee>;
}

export type SuiSignRequest = SignRequest<SuiRawData>;
