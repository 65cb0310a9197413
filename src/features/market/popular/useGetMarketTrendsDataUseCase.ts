import { useMemo, useRef } from 'react';
import { CACHE_MAX_AGE, getPopularCoinsService } from '@/services/market/popularCoins';
import type { MarketFilter } from '@/state/marketFilter';
import { useRepeatedAnswer } from '@/ui/hooks/useRepeatedAnswer';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { SECOND } from '@/utils/time';
import { toTrendsList } from '../trends';

/** The coins for a filter. Never returns the list of a previous filter. */
export function useGetMarketTrendsDataUseCase({ category, sort }: MarketFilter) {
  const fiatRate = useFiatRate();
  const isForced = useRef(false);
  const { answer, isCurrent, fetch, loading, error } = useRepeatedAnswer(
    { category, sort },
    async filter => {
      const force = isForced.current;
      isForced.current = false;
      const service = getPopularCoinsService();
      const coins = await service.getPopularCoins(filter, force);
      return { coins, oldSince: await service.findOldListTime(filter) };
    },
    { pauseMs: CACHE_MAX_AGE + SECOND },
  );
  const data = isCurrent ? answer?.reply : undefined;
  const trendsList = useMemo(() => data && toTrendsList(data.coins, fiatRate), [data, fiatRate]);
  // The first request may still have to start.
  const isLoading = loading || (!data && !error);
  return useMemo(
    () => ({
      data: trendsList,
      /** When the list was loaded, if it couldn't be refreshed since. */
      oldSince: data?.oldSince,
      loading: isLoading,
      error,
      fetch() {
        isForced.current = true;
        return fetch();
      },
    }),
    [trendsList, data?.oldSince, isLoading, error, fetch],
  );
}
