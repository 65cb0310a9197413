import { useEffect, useMemo, useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { LiveQuery, useLiveQuery } from '@/database/liveQuery';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { beginningOfKey, compositeKeyOf } from '@/database/transactions/transactionMapper';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getMmkv } from '@/platform/keyValueStore';
import { getTransactionService, type TransactionQueryFilter } from '@/services/history/transactionService';
import { fetchVisibleTxs, queryVisibleTxs, refreshedAtKey } from '@/services/history/visibleHistory';
import { useCardIdV2 } from '@/state/currentCard';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTask } from '@/utils/hooks/useTask';
import { SECOND } from '@/utils/time';
import { statusOf, UiHistoryTransactionStatus, withoutEmptyCalls } from './historyItem';

const PAGE_SIZE = 50;

const histories = new LiveQuery<TransactionQueryFilter, HistoryEntity>(
  'useHistoryUseCase',
  queryVisibleTxs,
  listener => getTransactionService().subscribe(listener),
);

/** Between two questions for a payment that is on its way. */
const PENDING_PAUSE_MS = 10 * SECOND;

/** Whoever looks at a payment that is on its way sees it arrive. */
function useFollowPending(cardId: string, entities: readonly HistoryEntity[]): void {
  const pending = entities.filter(entity => statusOf(entity) === UiHistoryTransactionStatus.Pending);
  const coinTypes = [...new Set(pending.map(({ coinType }) => coinType))];
  const ask = () => fetchVisibleTxs({ cardId, coinTypes, includeHiddenAddress: true }).catch(() => {});
  useRepeatInSight(ask, coinTypes.length ? `${cardId} ${coinTypes}` : undefined, {
    waitMs: PENDING_PAUSE_MS,
    pauseMs: PENDING_PAUSE_MS,
  });
}

/** An entry as it is stored now. Pages get it as it was when they were opened. */
export function useLatestEntry(entity: HistoryEntity): HistoryEntity {
  const { coinType, userAddress } = entity;
  const cardId = useCardIdV2() ?? '';
  const filter = { cardId, coinTypes: [coinType], address: userAddress, includeHiddenAddress: true };
  const stored = useLiveQuery(histories, { ...filter, limit: PAGE_SIZE });
  const findBy = (keyOf: typeof compositeKeyOf) => stored.find(other => keyOf(other) === keyOf(entity));
  // Its kind may have changed.
  const latest = findBy(compositeKeyOf) ?? findBy(beginningOfKey) ?? entity;
  useFollowPending(cardId, [latest]);
  return latest;
}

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
  useFollowPending(cardId, data);
  const { fetch, tryAgain, loading, error } = useTask(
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
    /** For a button. */
    tryAgain,
    /** Nobody sees that a question is repeated after an error. */
    loading: loading && !error,
    error,
    /** The time of the last complete refresh, if this one failed. */
    knownAt: error && getMmkv().getNumber(refreshedAtKey(cardId)),
    loadMore: () => {
      if (stored.length >= limit) setPage({ key, limit: limit + PAGE_SIZE });
    },
  };
}
