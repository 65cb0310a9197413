import { coinTypeToCoinMap } from './coins.table';
import { getMainCoin } from './coinType';
import type { CoinType } from './coinType.table';

export const DEFAULT_COIN = { name: 'Unknown', symbol: 'UNKNOWN' };

export const BlockchainInfo = {
  /** Name and symbol of the coin's chain. Never throws. */
  getCoin: (coinType: CoinType): { name: string; symbol: string } =>
    coinTypeToCoinMap[getMainCoin(coinType)] ?? DEFAULT_COIN,
};
