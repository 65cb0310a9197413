import type { RawData } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';

export enum CosmosDataType {
  transfer = 'Transfer',
  delegate = 'Delegation',
  undelegate = 'Undelegation',
  withdraw = 'Withdrawal',
}

export const TerraRawDataMapper = {
  mapCoinRawDataFromSendData: (sendData: SendData): RawData => ({
    ...mapTransfer(sendData),
    memoOrTag: sendData.memoOrTag,
  }),
};

export const CosmosRawDataMapper = {
  mapCoinRawDataFromSendData: (sendData: SendData): RawData => ({
    ...TerraRawDataMapper.mapCoinRawDataFromSendData(sendData),
    dataType: CosmosDataType.transfer,
  }),
};
