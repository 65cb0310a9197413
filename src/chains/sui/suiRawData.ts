import type { Transaction } from '@mysten/sui/transactions';
import type { RawData, SignRequest, TxFee } from '../wallet/rawData';

/** One version of something that somebody owns: a coin, for instance. Each version can be spent once. */
export interface ObjectReference {
  objectId: string;
  version: string;
  digest: string;
}

/** Until when a transaction counts, in the words of Sui's library. */
export type SuiExpiration = NonNullable<ReturnType<Transaction['getData']>['expiration']>;

/** Amounts are in SUI; what has "gas" in its name, and raw units, are in the smallest unit. */
export interface SuiFee extends TxFee {
  /** The coins that pay it, and out of which SUI is sent. Empty where it is paid from what the address has beside coins. */
  payment: ObjectReference[];
  gasPrice: string;
  gasBudget: string;
  expiration?: SuiExpiration;
  /** The token's coins that are spent, and what is taken from beside them. */
  coinObjects?: ObjectReference[];
  withdrawalAmount?: string;
  /** Nobody could find coins that pay it: it can be shown, and not be signed. */
  isFallback?: true;
}

export interface SuiRawData extends RawData {
  fee?: Partial<SuiFee>;
}

export type SuiSignRequest = SignRequest<SuiRawData>;
