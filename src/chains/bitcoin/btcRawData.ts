import { CoinType } from '@/coins/coinType.table';
import type { RawData } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';

export interface BtcRawData extends RawData {
  /** The addresses whose outputs may be spent. */
  fromAddresses?: string[];
  isUsdtOmni?: boolean;
  /** Leaves outputs alone that carry inscriptions. */
  excludeInscription?: boolean;
}

export const BtcRawDataMapper = {
  mapRawDataFromSendData: (sendData: SendData): BtcRawData => ({
    ...mapTransfer(sendData),
    fromAddresses: [sendData.selectedAddress.address],
    isUsdtOmni: sendData.coinType === CoinType.BTC_OMNI,
    excludeInscription: sendData.excludeInscription,
    txOrigin: sendData.txOrigin,
  }),
};
