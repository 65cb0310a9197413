import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { getMainCoin, isBtcCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useLiveQuery } from '@/database/liveQuery';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { beginningOfKey, compositeKeyOf } from '@/database/transactions/transactionMapper';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getMmkv } from '@/platform/keyValueStore';
import { CoinsUnansweredError } from '@/services/history/historyInput';
import {
  getTransactionService,
  MorePages,
  type OpenGaps,
  type TransactionQueryFilter,
} from '@/services/history/transactionService';
import { fetchVisibleTxs, refreshedAtKey, visibleTxs } from '@/services/history/visibleHistory';
import { isUnanswered } from '@/services/http/unanswered';
import { useOrderListUseCase } from '@/services/swap/useOrderListUseCase';
import { useCardIdV2 } from '@/state/currentCard';
import { useRepeatInSight, useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import type { NextPage } from '@/ui/list/TaskList';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useTask } from '@/utils/hooks/useTask';
import { MINUTE, SECOND } from '@/utils/time';
import { statusOf, UiHistoryTransactionStatus, withoutEmptyCalls } from './historyItem';

const PAGE_SIZE = 50;

/** Between two questions for a payment that is on its way. */
const PENDING_PAUSE_MS = 10 * SECOND;

/** Whoever looks at a payment that is on its way sees it arrive. */
function useFollowPending(cardId: string, entities: readonly HistoryEntity[]): void {
  const pending = entities.filter(entity => statusOf(entity) === UiHistoryTransactionStatus.Pending);
  const coinTypes = [...new Set(pending.map(({ coinType }) => coinType))];
  // Each question brings the last payments of all addresses, and a block of Bitcoin takes ten minutes.
  const isSlow = coinTypes.every(coinType => isBtcCoin(getMainCoin(coinType)));
  const ask = () => fetchVisibleTxs({ cardId, coinTypes, includeHiddenAddress: true }).catch(() => {});
  useRepeatInSight(ask, coinTypes.length ? `${cardId} ${coinTypes}` : undefined, {
    waitMs: PENDING_PAUSE_MS,
    pauseMs: isSlow ? MINUTE : PENDING_PAUSE_MS,
  });
}

/** An entry as it is stored now. Pages get it as it was when they were opened. */
export function useLatestEntry(entity: HistoryEntity): HistoryEntity {
  const { coinType, userAddress } = entity;
  const cardId = useCardIdV2() ?? '';
  const filter = { cardId, coinTypes: [coinType], address: userAddress, includeHiddenAddress: true };
  const stored = useLiveQuery(visibleTxs, { ...filter, limit: PAGE_SIZE });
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

/** Fetches what is missing among the rows of a list, after each refresh and whenever it gets longer. */
function useFillGaps(filter: TransactionQueryFilter, subject: string, isRefreshed: boolean, isFull: boolean) {
  const latest = useLatestRef(filter);
  const turn = useRef(0);
  const open = useRef<OpenGaps>(new Map());
  const find = () =>
    getTransactionService().findGaps(latest.current, visibleTxs.get(visibleTxs.intern(latest.current)));
  const task = useTask(
    (isRetry?: boolean) => {
      if (isRetry) open.current = new Map();
      const begun = turn.current;
      const findWanted = () => (begun === turn.current ? find() : []);
      return getTransactionService().fillGaps(filter.cardId, findWanted, open.current);
    },
    { whileRunning: 'ignore' },
  );
  const { loading, error, fetch, reset } = task;
  // Nobody waits for the pages of another filter, nor once the user has left.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the subject is the filter
  useLayoutEffect(
    () => () => {
      turn.current += 1;
      open.current = new Map();
      reset();
    },
    [subject, reset],
  );
  useLayoutEffect(() => {
    if (!isRefreshed) return;
    open.current = new Map();
    reset(true);
  }, [isRefreshed, reset]);
  // Before the next frame, which would say that there are no transactions.
  useLayoutEffect(() => {
    if (isRefreshed && !loading && find().some(({ gap }) => !open.current.has(gap))) void fetch();
  });
  // Nobody would look for a button above the last row.
  const goesOn = error instanceof MorePages ? isFull : isUnanswered(error);
  useRetryInSight(goesOn, () => fetch(true));
  return task;
}

/** What is known of older transactions. */
function findNext(
  { loading, error, tryAgain }: ReturnType<typeof useFillGaps>,
  isFull: boolean,
  isEmpty: boolean,
): NextPage | undefined {
  const onPress = () => void tryAgain(true);
  const hasPaused = error instanceof MorePages;
  if (hasPaused && !isFull) return { is: 'waiting', onPress };
  if (isEmpty || !(loading || error)) return undefined;
  return error && !hasPaused ? { is: 'failed', onPress } : 'loading';
}

/** The stored transactions, newest first. `fetch` loads new ones from the backend, and older ones follow when the user scrolls. */
export function useHistoryUseCase({ coinTypes = [], address, includeHiddenAddress = false }: HistoryFilter) {
  const cardId = useCardIdV2() ?? '';
  const filter = { cardId, coinTypes, address, includeHiddenAddress };
  const key = JSON.stringify(filter);
  const [page, setPage] = useState({ key, limit: PAGE_SIZE });
  // A new filter starts with the first page.
  const limit = page.key === key ? page.limit : PAGE_SIZE;
  const stored = useLiveQuery(visibleTxs, { ...filter, limit });
  const data = useMemo(() => withoutEmptyCalls(stored), [stored]);
  useFollowPending(cardId, data);
  const { loadOrdersOnce } = useOrderListUseCase();
  const { fetch, tryAgain, loading, error } = useTask(
    async () => {
      // Without its order, what another phone has paid for a swap looks like a theft.
      void loadOrdersOnce();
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
  const isRefreshed = !loading && (!error || error instanceof CoinsUnansweredError);
  const isFull = stored.length >= limit;
  const older = useFillGaps({ ...filter, limit }, key, isRefreshed, isFull);
  const isEmpty = !data.length;
  const next = findNext(older, isFull, isEmpty);
  return {
    data,
    fetch,
    /** For a button. */
    tryAgain,
    /** Nobody sees that a question is repeated after an error. */
    loading: (loading && !error) || (isEmpty && older.loading && !older.error),
    error: error ?? (isEmpty && !(older.error instanceof MorePages) ? older.error : undefined),
    /** The time of the last complete refresh, if this one failed. */
    knownAt: error && getMmkv().getNumber(refreshedAtKey(cardId)),
    next,
    /** Those that are stored are shown, whatever is missing above them. */
    fetchNext: () => {
      if (isFull) setPage({ key, limit: limit + PAGE_SIZE });
    },
  };
}
