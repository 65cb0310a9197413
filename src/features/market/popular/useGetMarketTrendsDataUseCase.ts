import { useMemo, useRef } from 'react';
import { getPopularCoinsService } from '@/services/market/popularCoins';
import type { MarketFilter } from '@/state/marketFilter';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useAnswer } from '@/utils/hooks/useTask';
import { toTrendsList } from '../trends';

/** The coins for a filter. A list is never shown under the name of another filter. */
export function useGetMarketTrendsDataUseCase({ category, sort }: MarketFilter) {
  const fiatRate = useFiatRate();
  const isForced = useRef(false);
  const { data, fetch, loading, error } = useAnswer(() => {
    const force = isForced.current;
    isForced.current = false;
    return getPopularCoinsService().getPopularCoins({ category, sort }, force);
  }, [category, sort]);
  const trendsList = useMemo(() => data && toTrendsList(data, fiatRate), [data, fiatRate]);
  return useMemo(
    () => ({
      data: trendsList,
      loading,
      error,
      fetch() {
        isForced.current = true;
        return fetch();
      },
    }),
    [trendsList, loading, error, fetch],
  );
}
