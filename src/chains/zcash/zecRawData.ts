import type { UnspentOutput } from '../bitcoin/unspent';
import type { RawData, SignRequest, TxFee } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';

export interface ZcashFee extends TxFee {
  /** The outputs that the transaction spends. */
  utxos: UnspentOutput[];
  /** The consensus branch ID of the next block. */
  branchId: number;
  /** The transaction expires after this block. */
  expiryHeight: number;
}

export interface ZecRawData extends RawData {
  fee?: Partial<ZcashFee>;
}

export type ZecSignRequest = SignRequest<ZecRawData>;

export const ZecRawDataMapper = {
  mapRawDataFromSendData: (sendData: SendData): ZecRawData => mapTransfer(sendData),
};
