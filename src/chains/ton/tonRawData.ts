import type { RawData } from '../wallet/rawData';
import { mapTokenInfo, mapTransfer, type SendData } from '../wallet/sendData';

export enum TonDataType {
  transfer = 'Transfer',
}

export const TonRawDataMapper = {
  mapCoinRawDataFromSendData: (sendData: SendData): RawData => ({
    ...mapTransfer(sendData),
    memoOrTag: sendData.memoOrTag,
    isMax: sendData.isMax,
    dataType: TonDataType.transfer,
    tokenInfo: mapTokenInfo(sendData),
  }),
};
