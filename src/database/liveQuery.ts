import { useCallback } from 'react';
import { LruObjectCache } from '@/utils/cache';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';
import type { Subscribe } from '@/utils/listeners';

const EMPTY: never[] = [];
Object.freeze(EMPTY);

/** Records that a screen shows live: how to read those that match a filter, and who tells of changes. */
export class LiveQuery<Filter extends object, Item> {
  /** Equal filters share one identity, although a screen builds them anew at each render. */
  readonly filters: LruObjectCache<Filter>;
  readonly read: (filter: Filter) => Item[];
  readonly subscribe: Subscribe;

  constructor(name: string, read: (filter: Filter) => Item[], subscribe: Subscribe) {
    this.filters = new LruObjectCache(100, name);
    this.read = read;
    this.subscribe = subscribe;
  }
}

/** The matching records, now and after every change. All empty answers are one list: they redraw nothing. */
export function useLiveQuery<Filter extends object, Item>(
  query: LiveQuery<Filter, Item>,
  filter: Filter,
): Item[] {
  const interned = query.filters.getAndSetIfNotExists(filter);
  const getter = useCallback(() => {
    const found = query.read(interned);
    return found.length ? found : EMPTY;
  }, [query, interned]);
  return useSubscribedValue(getter, query.subscribe);
}
