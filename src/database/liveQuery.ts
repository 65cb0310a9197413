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
 * Records that screens show live: how to read those that match a filter, and who tells of changes. All parts of a
 * screen that ask the same share one answer, which is read once after a change, however many they are.
 */
export class LiveQuery<Filter extends object, Item> {
  readonly #read: (filter: Filter) => Item[];
  readonly #source: Subscribe;
  readonly #filters: LruObjectCache<Filter>;
  readonly #answers = new WeakMap<Filter, Answer<Item>>();
  readonly #listeners = createListeners();
  #listenerCount = 0;
  /** Goes up when the answers may be old; absent while nobody has asked yet. */
  #version: number | undefined;

  constructor(name: string, read: (filter: Filter) => Item[], source: Subscribe) {
    this.#read = read;
    this.#source = source;
    this.#filters = new LruObjectCache(100, name);
  }

  /** Equal filters have one identity, although a screen builds them anew at each render. */
  intern(filter: Filter): Filter {
    return this.#filters.getAndSetIfNotExists(filter);
  }

  /** Takes an interned filter. What did not change keeps its identity; all empty answers are one list. */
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
   * The cache is dropped with the last subscriber: results may also depend on data whose changes the source doesn't
   * report.
   */
  subscribe: Subscribe = listener => {
    const unsubscribe = this.#listeners.subscribe(listener);
    this.#listenerCount += 1;
    return () => {
      unsubscribe();
      this.#listenerCount -= 1;
      if (!this.#listenerCount) this.#outdate();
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

/** The matching records, now and after every change. */
export function useLiveQuery<Filter extends object, Item>(
  query: LiveQuery<Filter, Item>,
  filter: Filter,
): Item[] {
  const interned = query.intern(filter);
  const getter = useCallback(() => query.get(interned), [query, interned]);
  return useSubscribedValue(getter, query.subscribe);
}
