import { useCallback } from 'react';
import { LruObjectCache } from '@/utils/cache';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';
import { createListeners, type Subscribe } from '@/utils/listeners';
import { reuseEqual } from '@/utils/objects';

const EMPTY: never[] = [];
Object.freeze(EMPTY);

interface Answer<Item> {
  items: Item[];
  version: number;
}

/**
 * A query whose results update on screen. Hooks with the same filter share one result, which is read only once after
 * each change.
 */
export class LiveQuery<Filter extends object, Item> {
  readonly #read: (filter: Filter) => Item[];
  readonly #source: Subscribe;
  readonly #filters: LruObjectCache<Filter>;
  readonly #answers = new WeakMap<Filter, Answer<Item>>();
  readonly #listeners = createListeners();
  #listenerCount = 0;
  /** Increased when results may be outdated. Absent before the first query. */
  #version: number | undefined;

  constructor(name: string, read: (filter: Filter) => Item[], source: Subscribe) {
    this.#read = read;
    this.#source = source;
    this.#filters = new LruObjectCache(100, name);
  }

  /** Returns the same object for equal filters, because components create new ones at each render. */
  intern(filter: Filter): Filter {
    return this.#filters.getAndSetIfNotExists(filter);
  }

  /** Expects a filter from `intern`. Unchanged records keep their identity, and all empty results are the same list. */
  get(filter: Filter): Item[] {
    this.#version ??= this.#listen();
    const last = this.#answers.get(filter);
    if (last?.version === this.#version) return last.items;
    const found = this.#read(filter);
    const items = found.length ? reuseEqual(last?.items ?? EMPTY, found) : EMPTY;
    this.#answers.set(filter, { items, version: this.#version });
    return items;
  }

  /**
   * Without subscribers, the cache is dropped: results may also depend on data whose changes aren't reported. A little later,
   * because a hook with another filter unsubscribes before it subscribes.
   */
  subscribe: Subscribe = listener => {
    const unsubscribe = this.#listeners.subscribe(listener);
    this.#listenerCount += 1;
    return () => {
      unsubscribe();
      this.#listenerCount -= 1;
      queueMicrotask(() => {
        if (!this.#listenerCount) this.#outdate();
      });
    };
  };

  #listen(): number {
    this.#source(() => {
      this.#outdate();
      this.#listeners.tell();
    });
    return 0;
  }

  #outdate(): void {
    this.#version = (this.#version ?? 0) + 1;
  }
}

/** The matching records. Updates after every change. */
export function useLiveQuery<Filter extends object, Item>(
  query: LiveQuery<Filter, Item>,
  filter: Filter,
): Item[] {
  const interned = query.intern(filter);
  const getter = useCallback(() => query.get(interned), [query, interned]);
  return useSubscribedValue(getter, query.subscribe);
}
