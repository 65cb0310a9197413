import { CoinType } from '@/coins/coinType.table';
import type { RawData, SignRequest, TxFee } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';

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
  mapRawDataFromSendData(sendData: SendData): XtzRawData {
    const { isRevealed, estimatedFee } = sendData;
    const mustReveal =
      isRevealed === false || (estimatedFee as Partial<XtzFee> | undefined)?.revealed === false;
    return mustReveal
      ? { ...mapTransfer({ ...sendData, amount: '0', isMax: false }), dataType: XtzDataType.reveal }
      : { ...mapTransfer(sendData), dataType: XtzDataType.transfer };
  },

  mapRevealRawData: ({ fromAddress }: { fromAddress: string }): XtzRawData => ({
    dataType: XtzDataType.reveal,
    amount: '0',
    fromAddress,
    toAddress: fromAddress,
    coinType: CoinType.XTZ,
  }),
};
