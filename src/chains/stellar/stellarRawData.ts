/*
 * Defines what a Stellar payment carries up to signing. The fee may stay partial until the
 * estimate has filled it in, but a transaction can only be built once it has an amount, a sequence
 * number and `toAccountExists`.
 */
import type { ReservingFee } from '../wallet/accountReserve';
import type { RawData, SignRequest } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';
import { getMemoType, type MemoType } from './memo';

export interface StellarFee extends ReservingFee {
  /** The sender's last used sequence number. */
  sequence: string;
  /**
   * Decides whether the transaction pays an account or creates it.
   */
  toAccountExists: boolean;
}

export interface StellarRawData extends RawData {
  fee?: Partial<StellarFee>;
  memoType?: MemoType;
}

export type StellarSignRequest = SignRequest<StellarRawData>;

/** Also for the Kinesis networks, which are forks of Stellar. */
export const StellarRawDataMapper = {
  // The memo's type is judged by its text, so a memo of 0 counts as "0" and not as none. A memo of
  // more than 28 bytes throws.
  mapRawDataFromSendData: (sendData: SendData): StellarRawData => ({
    ...mapTransfer(sendData),
    memoType: getMemoType(sendData.memoOrTag === undefined ? undefined : String(sendData.memoOrTag)),
    memoOrTag: sendData.memoOrTag,
  }),
};
