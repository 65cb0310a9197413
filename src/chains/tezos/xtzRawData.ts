import { CoinType } from '@/coins/coinType.table';
import type { RawData, SignRequest, TxFee } from '../wallet/rawData';
import type { SendData } from '../wallet/sendData';

export enum XtzDataType {
  transfer = 'Transfer',
  delegate = 'Delegation',
  undelegate = 'Undelegation',
  /** Publishes the account's public key. Required before the first other operation. */
  reveal = 'Reveal',
}

/** The amount is in XTZ. */
export interface XtzFee extends TxFee {
  /** A recent block: the operation expires some hours after it. */
  branch: string;
  counter: string;
  gasLimit: string;
  storageLimit: string;
  /** False if the sender's key must be published first. The fee is then that of the reveal. */
  revealed?: boolean;
}

export interface XtzRawData extends RawData {
  fee?: Partial<XtzFee>;
  stakeAmount?: string;
}

export type XtzSignRequest = SignRequest<XtzRawData>;

export const XtzRawDataMapper = {
  mapRawDataFromSendData({
    coinType,
    amount,
    selectedAddress,
    toAddress,
    estimatedFee,
    isRevealed,
  }: SendData): XtzRawData {
    const mustReveal =
      isRevealed === false || (estimatedFee as Partial<XtzFee> | undefined)?.revealed === false;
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
