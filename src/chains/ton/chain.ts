import { CoinType } from '@/coins/coinType.table';
import type { Chains } from '../wallet/chain';
import { isTonAddress } from './address';
import { TonRawDataMapper } from './tonRawData';

export const ton: Chains = {
  [CoinType.TON]: {
    isAddress: isTonAddress,
    isMemo: () => true,
    mapTransfer: TonRawDataMapper.mapCoinRawDataFromSendData,
    namesItsToken: true,
  },
};
