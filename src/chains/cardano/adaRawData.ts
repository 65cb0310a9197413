import { addressIndexToKeyId } from 'card-sdk/tx/keyId';
import { CoinType } from '@/coins/coinType.table';
import { buildAdaTokenInfo } from '@/coins/tokenId';
import type { RawData } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';

export enum AdaDataType {
  transfer = 'Transfer',
  delegate = 'Delegate',
  register = 'Register',
  registerAndDelegate = 'registerAndDelegate',
  deregister = 'Deregister',
  withdraw = 'Withdrawal',
  alwaysAbstain = 'AlwaysAbstain',
  message = 'Message',
}

export interface AdaRawData extends RawData {
  fromAddressKeyId?: string;
  signingMessage?: string;
}

export const AdaRawDataMapper = {
  mapRawDataFromSendData: (sendData: SendData): AdaRawData => ({
    ...mapTransfer(sendData),
    fromAddressKeyId: sendData.selectedAddress.keyId,
    dataType: AdaDataType.transfer,
    isMax: sendData.isMax,
    tokenInfo: buildAdaTokenInfo(sendData.coinType, sendData.symbol ?? '', sendData.decimals ?? 0),
  }),

  mapRawDataFromSigningMessage: ({
    message,
    address,
    index,
  }: {
    message: string;
    address: string;
    index: number;
  }): AdaRawData => ({
    index,
    amount: '0',
    fromAddress: address,
    fromAddressKeyId: addressIndexToKeyId(CoinType.ADA, index),
    toAddress: address,
    dataType: AdaDataType.message,
    signingMessage: message,
    coinType: CoinType.ADA,
  }),
};
