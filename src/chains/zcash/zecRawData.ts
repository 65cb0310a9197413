import type { UnspentOutput } from '../bitcoin/unspent';
import type { RawData, SignRequest, TxFee } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';

export interface ZcashFee extends TxFee {
  /** What is spent, all of it. */
  utxos: UnspentOutput[];
  /** The rules that hold in the next block. */
  branchId: number;
  /** The last block that can take the transaction. */
  expiryHeight: number;
}

export interface ZecRawData extends RawData {
  fee?: Partial<ZcashFee>;
  isMax?: boolean;
}

export type ZecSignRequest = SignRequest<ZecRawData>;

export const ZecRawDataMapper = {
  mapRawDataFromSendData: (sendData: SendData): ZecRawData => ({
    ...mapTransfer(sendData),
    isMax: sendData.isMax,
  }),
};
