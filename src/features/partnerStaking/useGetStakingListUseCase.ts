/*
 * Gives a page one function that refreshes the staking positions of a coin, along with its loading
 * and error state. The result goes through refreshStakes and isn't returned: fetchStakingList only
 * yields true.
 */
import type { CoinType } from '@/coins/coinType.table';
import { refreshStakes } from '@/services/refresh/stakes';
import { findStakers } from '@/services/staking/stakers';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useTask } from '@/utils/hooks/useTask';

/** Fetches and stores the positions with a partner, for one address or all addresses of the wallet. */
export function useGetStakingListUseCase(coinType: CoinType) {
  const { fetch, loading, error } = useTask(
    async (address?: string) => {
      // Failures are logged and thrown again, so that the task around this function still sees
      // them. That needs shouldThrowError in the request.
      try {
        const cardId = requireCurrentCardId(getStore().getState(), 'useGetStakingListUseCase');
        // Without an address, the stakers of the current card for this coin are looked up.
        const addresses = address ? [address] : findStakers(cardId, coinType);
        await refreshStakes(cardId, {
          delegationRequests: [{ coinType, addresses }],
          shouldThrowError: true,
        });
        return true;
      } catch (cause) {
        console.warn('useGetStakingListUseCase.fetchAll error: ', cause);
        throw cause;
      }
    },
    { loading: true },
  );
  return { fetchStakingList: fetch, isLoading: loading, error };
}
