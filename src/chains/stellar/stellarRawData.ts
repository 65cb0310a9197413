import type { RawData } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';
import { getMemoType, type MemoType } from './memo';

export interface StellarRawData extends RawData {
  memoType?: MemoType;
}

/** Also for the Kinesis networks, which are copies of this one. */
export const StellarRawDataMapper = {
  mapRawDataFromSendData: (sendData: SendData): StellarRawData => ({
    ...mapTransfer(sendData),
    memoType: getMemoType(sendData.memoOrTag === undefined ? undefined : String(sendData.memoOrTag)),
    memoOrTag: sendData.memoOrTag,
  }),
};
