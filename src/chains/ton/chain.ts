import { parseAddress } from 'coin-packages/ton/address';
import { CoinType } from '@/coins/coinType.table';
import type { Chains } from '../wallet/chain';
import { TonRawDataMapper } from './tonRawData';

function isTonAddress(address: string): boolean {
  try {
    return !!parseAddress(address);
  } catch {
    return false;
  }
}

export const ton: Chains = {
  [CoinType.TON]: {
    isAddress: isTonAddress,
    isMemo: () => true,
    mapTransfer: TonRawDataMapper.mapCoinRawDataFromSendData,
    namesItsToken: true,
  },
};
