import type { RawData, SignRequest, TxFee } from '../wallet/rawData';
import { mapTokenInfo, mapTransfer, type SendData } from '../wallet/sendData';

export enum TonDataType {
  transfer = 'Transfer',
}

/** Amounts are in TON. */
export interface TonFee extends TxFee {
  /** How many messages the sender's wallet has sent. */
  seqno: number;
  /** Whether there is a wallet at the recipient's address. Without one, coins must not bounce. */
  revealed: boolean;
  /** For tokens alone. */
  transferTokenInfo?: {
    /** The sender's wallet for this token. */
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
    isMax: sendData.isMax,
    dataType: TonDataType.transfer,
    tokenInfo: mapTokenInfo(sendData),
  }),
};
