import type { RawData, SignRequest, TxFee } from '../wallet/rawData';
import { mapTokenInfo, mapTransfer, type SendData } from '../wallet/sendData';

export enum TonDataType {
  transfer = 'Transfer',
}

/** Amounts are in TON. */
export interface TonFee extends TxFee {
  /** The wallet's sequence number. */
  seqno: number;
  /** Whether the recipient has a contract. If not, the message must not be bounceable. */
  revealed: boolean;
  /** Token transfers only. */
  transferTokenInfo?: {
    /** The sender's token account. */
    fromTokenAccount: string;
  };
}

export interface TonRawData extends RawData {
  fee?: Partial<TonFee>;
}

export type TonSignRequest = SignRequest<TonRawData>;

export const TonRawDataMapper = {
  mapCoinRawDataFromSendData: (sendData: SendData): RawData => ({
    ...mapTransfer(sendData),
    memoOrTag: sendData.memoOrTag,
    dataType: TonDataType.transfer,
    tokenInfo: mapTokenInfo(sendData),
  }),
};
