import type { CoinType } from '@/coins/coinType.table';
import { useOneCoinPriceByFilter } from '@/services/prices/priceHooks';

/** US dollars for one coin. Nothing where the market has no price, and until it was asked once. */
export function useExchangeRate(coinType: CoinType): string | undefined {
  const price = useOneCoinPriceByFilter({ coinType });
  return Number(price?.usdRate) ? price?.usdRate : undefined;
}
