export interface LruCacheOptions {
  cacheSize: number;
  logPrefix?: string;
}

/** Keeps the most recently used entries. */
export class LruCache<K, V> {
  readonly #size: number;
  readonly #logPrefix: string;
  /** A map remembers the order of insertion: the first entry is the one to drop. */
  readonly #entries = new Map<K, V>();

  constructor({ cacheSize, logPrefix = 'LruCache' }: LruCacheOptions) {
    this.#size = cacheSize;
    this.#logPrefix = logPrefix;
  }

  get(key: K): V | undefined {
    if (!this.#entries.has(key)) return undefined;
    const value = this.#entries.get(key) as V;
    this.#entries.delete(key);
    this.#entries.set(key, value);
    return value;
  }

  set(key: K, value: V): void {
    this.#entries.delete(key);
    this.#entries.set(key, value);
    if (this.#entries.size <= this.#size) return;
    const [oldest] = this.#entries.keys();
    this.#entries.delete(oldest as K);
    console.debug(`${this.#logPrefix} >>> dropped the entry that was not used for longest`);
  }

  getCacheSize(): number {
    return this.#entries.size;
  }

  clear(): void {
    this.#entries.clear();
  }
}

export const CacheUtils = {
  /** The same text for equal objects, whatever the order of their fields. Undefined fields are ignored. */
  getCacheKey(record: object): string {
    return JSON.stringify(Object.fromEntries(Object.entries(record).sort(([a], [b]) => (a < b ? -1 : 1))));
  },
};

/** Returns the same object for equal ones, so that hooks get a stable input although components create new objects. */
export class LruObjectCache<T extends object> {
  readonly #cache: LruCache<string, T>;

  constructor(cacheSize: number, logPrefix = 'LruObjectCache') {
    this.#cache = new LruCache({ cacheSize, logPrefix });
  }

  getCacheKey(record: T): string {
    return CacheUtils.getCacheKey(record);
  }

  getAndSetIfNotExists(record: T): T {
    const known = this.#cache.get(this.getCacheKey(record));
    if (known) return known;
    this.set(record);
    return record;
  }

  set(record: T): void {
    this.#cache.set(this.getCacheKey(record), record);
  }

  getCacheSize(): number {
    return this.#cache.getCacheSize();
  }

  clear(): void {
    this.#cache.clear();
  }
}
