import { CoinType } from '@/coins/coinType.table';
import type { RawData } from '../wallet/rawData';
import type { SendData } from '../wallet/sendData';

export enum XtzDataType {
  transfer = 'Transfer',
  delegate = 'Delegation',
  undelegate = 'Undelegation',
  /** Publishes the account's key, which must come before anything else. */
  reveal = 'Reveal',
}

export interface XtzRawData extends RawData {
  stakeAmount?: string;
}

export const XtzRawDataMapper = {
  mapRawDataFromSendData({
    coinType,
    amount,
    selectedAddress,
    toAddress,
    estimatedFee,
    isRevealed,
  }: SendData): XtzRawData {
    const mustReveal = isRevealed === false;
    return {
      dataType: mustReveal ? XtzDataType.reveal : XtzDataType.transfer,
      amount: mustReveal ? '0' : amount,
      fromAddress: selectedAddress.address,
      toAddress,
      fee: estimatedFee,
      coinType,
    };
  },

  mapRevealRawData: ({ fromAddress }: { fromAddress: string }): XtzRawData => ({
    dataType: XtzDataType.reveal,
    amount: '0',
    fromAddress,
    toAddress: fromAddress,
    coinType: CoinType.XTZ,
  }),
};
