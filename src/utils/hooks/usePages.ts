import { type DependencyList, useCallback, useLayoutEffect, useState } from 'react';
import { useLatestRef } from './useLatestRef';
import { type Task, useTask } from './useTask';

export interface Page<Item, Cursor> {
  items: readonly Item[];
  /** The start of the next page. Absent on the last one. */
  next?: Cursor;
}

/** A list that loads more items at its end. Can be passed to `TaskList` as its `task`. */
export interface Pages<Item> extends Pick<Task<[], unknown>, 'loading' | 'error'> {
  data: readonly Item[] | undefined;
  /** Loads the first page again. The old items stay until it has loaded. */
  fetch: () => Promise<unknown>;
  hasMore: boolean;
  /** Does nothing while a page is loading, and after the last one. */
  fetchNext: () => void;
  /** Why the next page failed to load. Cleared when it is loaded again. */
  nextError: Error | undefined;
}

/**
 * A paged list. The first page is loaded on mount and whenever a dependency changes. Late responses for older
 * dependencies are dropped.
 */
export function usePages<Item, Cursor = number>(
  ask: (cursor?: Cursor) => Promise<Page<Item, Cursor>>,
  dependencies: DependencyList,
): Pages<Item> {
  const [isNext, setIsNext] = useState(false);
  // One task for all pages, so that a new request replaces the previous one.
  const task = useTask(
    async (known?: Page<Item, Cursor>) => {
      setIsNext(!!known);
      const { items, next } = await ask(known?.next);
      return { items: known ? [...known.items, ...items] : items, next };
    },
    { loading: true },
  );
  const { data, loading, error, fetch, reset } = task;
  const begin = useCallback(() => fetch(), [fetch]);
  useLayoutEffect(() => {
    reset();
    void begin();
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what makes it another question
  }, dependencies);

  const latest = useLatestRef(task);
  const fetchNext = useCallback(() => {
    const known = latest.current;
    if (!known.loading && known.data?.next !== undefined) void fetch(known.data);
  }, [latest, fetch]);
  return {
    data: data?.items,
    loading: loading && !isNext,
    error: isNext ? undefined : error,
    fetch: begin,
    hasMore: data?.next !== undefined,
    fetchNext,
    nextError: isNext && !loading ? error : undefined,
  };
}
