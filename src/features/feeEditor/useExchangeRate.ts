import type { CoinType } from '@/coins/coinType.table';
import { useOneCoinPriceByFilter } from '@/services/prices/priceHooks';

/** In US dollars. Undefined if the price is unknown or not loaded yet. */
export function useExchangeRate(coinType: CoinType): string | undefined {
  const price = useOneCoinPriceByFilter({ coinType });
  return Number(price?.usdRate) ? price?.usdRate : undefined;
}
