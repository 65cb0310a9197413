import { CoinType } from '@/coins/coinType.table';
import type { Chains } from '../wallet/chain';
import { isTezosAddress } from './address';
import { XtzRawDataMapper } from './xtzRawData';

export const tezos: Chains = {
  [CoinType.XTZ]: {
    isAddress: isTezosAddress,
    mapTransfer: XtzRawDataMapper.mapRawDataFromSendData,
  },
};
