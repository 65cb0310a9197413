/*
 * Narrows the shared price points to one coin and search key. Filtering makes a new array, so the
 * result is memoized to stay the same between renders.
 */
import { useMemo } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import type { SearchKey } from '@/database/prices/pricePointRepository';
import { usePricePoints } from '@/services/prices/priceHooks';
import { getCoinPriceHistorySeries } from './trend';

export function useCoinPriceHistorySeries(coinType: CoinType, searchKey: SearchKey): number[] {
  const pricePoints = usePricePoints();
  return useMemo(
    () => getCoinPriceHistorySeries(pricePoints, coinType, searchKey),
    [pricePoints, coinType, searchKey],
  );
}
