import { type DependencyList, useCallback, useLayoutEffect, useState } from 'react';
import { useLatestRef } from './useLatestRef';
import { type Task, useTask } from './useTask';

export interface Page<Item, Cursor> {
  items: readonly Item[];
  /** Where the next page begins; absent on the last one. */
  next?: Cursor;
}

/** A list that grows at its end. A `TaskList` takes it as its `task`. */
export interface Pages<Item> extends Pick<Task<[], unknown>, 'loading' | 'error'> {
  data: readonly Item[] | undefined;
  /** Refetches from the first page; the older ones stay until it is there. */
  fetch: () => Promise<unknown>;
  hasMore: boolean;
  /** Does nothing while a page is loading, and after the last one. */
  fetchNext: () => void;
  /** Why the next page failed to load; cleared when it is fetched again. */
  nextError: Error | undefined;
}

/**
 * A paged list: fetched on mount, and from the first page again whenever a dependency changes. A late response is
 * never added to a list for other dependencies.
 */
export function usePages<Item, Cursor = number>(
  ask: (cursor?: Cursor) => Promise<Page<Item, Cursor>>,
  dependencies: DependencyList,
): Pages<Item> {
  const [isNext, setIsNext] = useState(false);
  // One task for all pages: each call takes the place of the last one.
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
