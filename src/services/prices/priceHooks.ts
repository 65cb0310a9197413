/** Hooks for stored prices, which are the same for all cards. */
import { useMemo } from 'react';
import { LiveQuery, useLiveQuery } from '@/database/liveQuery';
import { type CoinPrice, UsdRateMap } from '@/database/prices/coinPrice';
import { getCoinPriceRepository, type PriceFilter } from '@/database/prices/coinPriceRepository';
import { getPricePointRepository, type PricePoint } from '@/database/prices/pricePointRepository';

/**
 * Both callbacks fetch the repository when they are called, so this module holds no instance of
 * its own.
 */
export const livePrices = new LiveQuery<PriceFilter, CoinPrice>(
  'useCurrentCoinPricesByFilter',
  filter => getCoinPriceRepository().queryCoinPricesByFilter(filter),
  listener => getCoinPriceRepository().subscribe(listener),
);

export const useCurrentCoinPricesByFilter = (filter: PriceFilter): CoinPrice[] =>
  useLiveQuery(livePrices, filter);

/**
 * Takes the first match in the order of the query, and gives undefined if there is none. The
 * filter should therefore be narrow enough for one coin.
 */
export const useOneCoinPriceByFilter = (filter: PriceFilter): CoinPrice | undefined =>
  useCurrentCoinPricesByFilter(filter)[0];

export function useUsdRateMapFromCoinPrice(): UsdRateMap {
  const all = useCurrentCoinPricesByFilter({});
  // The map is rebuilt when `all` is another array, so it stays the same object between renders
  // that get the same array.
  return useMemo(() => UsdRateMap.fromCoinPrices(all), [all]);
}

/**
 * Its query takes no filter, which is why `usePricePoints` passes an empty object.
 */
const points = new LiveQuery<object, PricePoint>(
  'usePricePoints',
  () => getPricePointRepository().queryPricePoints(),
  listener => getPricePointRepository().subscribe(listener),
);

/** The prices for all charts, the oldest first. */
export const usePricePoints = (): PricePoint[] => useLiveQuery(points, {});
