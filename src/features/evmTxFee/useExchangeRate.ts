import type { CoinType } from '@/coins/coinType.table';
import { useOneCoinPriceByFilter } from '@/services/prices/priceHooks';

/** US dollars for one coin; "0" while nobody knows. */
export const useExchangeRate = (coinType: CoinType): string =>
  useOneCoinPriceByFilter({ coinType })?.usdRate || '0';
