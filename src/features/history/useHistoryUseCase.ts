import { useEffect, useMemo, useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { LiveQuery, useLiveQuery } from '@/database/liveQuery';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getMmkv } from '@/platform/keyValueStore';
import { getTransactionService, type TransactionQueryFilter } from '@/services/history/transactionService';
import { fetchVisibleTxs, queryVisibleTxs, refreshedAtKey } from '@/services/history/visibleHistory';
import { useCardIdV2 } from '@/state/currentCard';
import { useTask } from '@/utils/hooks/useTask';
import { withoutEmptyCalls } from './historyItem';

const PAGE_SIZE = 50;

const histories = new LiveQuery<TransactionQueryFilter, HistoryEntity>(
  'useHistoryUseCase',
  queryVisibleTxs,
  listener => getTransactionService().subscribe(listener),
);

interface HistoryFilter {
  /** Empty means all coins. */
  coinTypes?: CoinType[];
  address?: string;
  includeHiddenAddress?: boolean;
}

/** The stored transactions, newest first. `fetch` loads new ones from the backend. */
export function useHistoryUseCase({ coinTypes = [], address, includeHiddenAddress = false }: HistoryFilter) {
  const cardId = useCardIdV2() ?? '';
  const filter = { cardId, coinTypes, address, includeHiddenAddress };
  const key = JSON.stringify(filter);
  const [page, setPage] = useState({ key, limit: PAGE_SIZE });
  // A new filter starts with the first page.
  const limit = page.key === key ? page.limit : PAGE_SIZE;
  const stored = useLiveQuery(histories, { ...filter, limit });
  const data = useMemo(() => withoutEmptyCalls(stored), [stored]);
  const { fetch, loading, error } = useTask(
    async () => {
      await fetchVisibleTxs(filter);
      if (!coinTypes.length && !address) getMmkv().set(refreshedAtKey(cardId), Date.now());
    },
    { loading: true },
  );
  useEffect(() => {
    // For large wallets, the backend may take too long. That isn't an error of the app.
    if (error && !error.message.includes('timeout'))
      SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'useHistoryUseCase' });
  }, [error]);
  return {
    data,
    fetch,
    loading,
    error,
    /** The time of the last complete refresh, if this one failed. */
    knownAt: error && getMmkv().getNumber(refreshedAtKey(cardId)),
    loadMore: () => {
      if (stored.length >= limit) setPage({ key, limit: limit + PAGE_SIZE });
    },
  };
}
