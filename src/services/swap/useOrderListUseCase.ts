import { useCallback } from 'react';
import { useCurrentCard } from '@/database/cards/cardHooks';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import {
  selectAreOrdersKnown,
  useDispatchExchangeOrdersLoaded,
  useExchangeOrders,
} from '@/state/exchangeOrder';
import { getStore } from '@/state/store';
import { useTask } from '@/utils/hooks/useTask';
import { fetchOrders } from './orders';

/** The orders of the current wallet. Returns the stored ones until the new ones are loaded. */
export function useOrderListUseCase() {
  const accountDigest = useCurrentCard()?.accountDigest ?? '';
  const stored = useExchangeOrders(accountDigest);
  const dispatchOrdersLoaded = useDispatchExchangeOrdersLoaded();
  const task = useTask(
    async (digest: string) => {
      const orders = digest ? await fetchOrders(digest) : [];
      // An empty response doesn't delete the stored orders. Where there are none, it is stored.
      const isNews = !!digest && !selectAreOrdersKnown(getStore().getState(), digest);
      if (orders.length || isNews) dispatchOrdersLoaded({ accountDigest: digest, orders });
      return digest;
    },
    {
      toError(error) {
        reportErrorToSentry(error, SentryDomain.CryptoExchange, 'useOrderListUseCase');
        return error;
      },
    },
  );
  const { fetch } = task;
  const loadOrders = useCallback(() => fetch(accountDigest), [fetch, accountDigest]);
  return {
    data: stored.length || task.data === accountDigest ? stored : undefined,
    loading: task.loading,
    error: task.error,
    loadOrders,
    /** For who only wants to know what was swapped before. */
    loadOrdersOnce: useCallback(
      () => (selectAreOrdersKnown(getStore().getState(), accountDigest) ? undefined : loadOrders()),
      [accountDigest, loadOrders],
    ),
  };
}
