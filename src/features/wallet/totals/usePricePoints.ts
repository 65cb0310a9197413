/*
 * Connects the stored price points to React: the live query reads them from the repository and
 * subscribes to its changes, and the hooks hand them on whole or as one coin's series.
 */
import { useMemo } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { LiveQuery, useLiveQuery } from '@/database/liveQuery';
import {
  getPricePointRepository,
  type PricePoint,
  type SearchKey,
} from '@/database/prices/pricePointRepository';
import { getCoinPriceHistorySeries } from './trend';

const livePricePoints = new LiveQuery<object, PricePoint>(
  'pricePoints',
  () => getPricePointRepository().queryPricePoints(),
  listener => getPricePointRepository().subscribe(listener),
);

/**
 * The query has no parameters, so each call passes this one object.
 */
const ALL = {};

/** What all charts are drawn from, the oldest first. */
export const usePricePoints = (): PricePoint[] => useLiveQuery(livePricePoints, ALL);

export function useCoinPriceHistorySeries(coinType: CoinType, searchKey: SearchKey): number[] {
  const pricePoints = usePricePoints();
  return useMemo(
    () => getCoinPriceHistorySeries(pricePoints, coinType, searchKey),
    [pricePoints, coinType, searchKey],
  );
}
