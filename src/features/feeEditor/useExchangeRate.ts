import type { CoinType } from '@/coins/coinType.table';
import { useOneCoinPriceByFilter } from '@/services/prices/priceHooks';

/** US dollars for one coin: "0" where the market has no price, nothing until it was asked once. */
export function useExchangeRate(coinType: CoinType): string | undefined {
  const price = useOneCoinPriceByFilter({ coinType });
  return price && (price.usdRate || '0');
}
