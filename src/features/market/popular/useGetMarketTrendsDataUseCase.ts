import { useMemo, useRef } from 'react';
import { getPopularCoinsService } from '@/services/market/popularCoins';
import type { MarketFilter } from '@/state/marketFilter';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useAnswer } from '@/utils/hooks/useTask';
import { toTrendsList } from '../trends';

/** The coins for a filter. Never returns the list of a previous filter. */
export function useGetMarketTrendsDataUseCase({ category, sort }: MarketFilter) {
  const fiatRate = useFiatRate();
  const isForced = useRef(false);
  const { data, fetch, loading, error } = useAnswer(async () => {
    const force = isForced.current;
    isForced.current = false;
    const service = getPopularCoinsService();
    const coins = await service.getPopularCoins({ category, sort }, force);
    return { coins, oldSince: await service.findOldListTime({ category, sort }) };
  }, [category, sort]);
  const trendsList = useMemo(() => data && toTrendsList(data.coins, fiatRate), [data, fiatRate]);
  return useMemo(
    () => ({
      data: trendsList,
      /** When the list was loaded, if it couldn't be refreshed since. */
      oldSince: data?.oldSince,
      loading,
      error,
      fetch() {
        isForced.current = true;
        return fetch();
      },
    }),
    [trendsList, data?.oldSince, loading, error, fetch],
  );
}
