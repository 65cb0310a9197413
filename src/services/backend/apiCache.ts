import { type GenericSchema, safeParse } from 'valibot';
import { getMmkv } from '@/platform/keyValueStore';
import type { KeyValueStore } from '@/platform/keyValueStore/keyValueStore';
import { lazy } from '@/utils/singleton';
import { MINUTE, now } from '@/utils/time';

/** Records in the synchronous store, as JSON. */
export class MMKVStorage {
  readonly #store: KeyValueStore;

  constructor(store: KeyValueStore) {
    this.#store = store;
  }

  async getItem<T>(key: string): Promise<T | undefined> {
    const text = this.#store.getString(key);
    return text === undefined ? undefined : (JSON.parse(text) as T);
  }

  async setItem(key: string, value: unknown): Promise<void> {
    if (value === null || value === undefined) this.#store.remove(key);
    else this.#store.set(key, JSON.stringify(value));
  }

  async removeItem(key: string): Promise<void> {
    this.#store.remove(key);
  }
}

export interface CacheRecord<T> {
  value: T;
  updatedAt: number;
}

export interface CachedCall<T> {
  /** Reads the stored value. A value that it rejects counts as missing. */
  schema: GenericSchema<unknown, T>;
  apiCall: () => Promise<T>;
  storageKey: string;
  maxAge?: number;
}

/** Caches the response of a call: it is used while it is fresh, and at any age when the call fails. */
export class APICache {
  readonly defaultMaxAge = 30 * MINUTE;
  readonly #storage: MMKVStorage;
  /** The running calls, by storage key. Whoever asks meanwhile shares them. */
  readonly #running = new Map<string, Promise<unknown>>();

  constructor(storage: MMKVStorage) {
    this.#storage = storage;
  }

  async get<T = unknown>(key: string): Promise<CacheRecord<T> | undefined> {
    try {
      return await this.#storage.getItem(key);
    } catch (error) {
      // A text that was cut off counts as missing. The next answer replaces it.
      console.warn('APICache.get >>> unreadable:', error);
      return undefined;
    }
  }

  set<T>(key: string, record: CacheRecord<T>): Promise<void> {
    return this.#storage.setItem(key, record);
  }

  async fetchWithCache<T>({
    schema,
    apiCall,
    storageKey,
    maxAge = this.defaultMaxAge,
  }: CachedCall<T>): Promise<T> {
    const kept = await this.get(storageKey);
    const read = safeParse(schema, kept?.value);
    const stored = kept && read.success ? { ...kept, value: read.output } : undefined;
    const age = now() - (stored?.updatedAt ?? 0);
    // A timestamp in the future was written while the clock was ahead: the entry's age is unknown.
    if (stored && age >= 0 && age <= maxAge) return stored.value;
    try {
      const running = (this.#running.get(storageKey) as Promise<T>) ?? apiCall();
      this.#running.set(storageKey, running);
      const value = await running.finally(() => this.#running.delete(storageKey));
      void this.set(storageKey, { value, updatedAt: now() });
      return value;
    } catch (error) {
      if (stored) return stored.value;
      throw error;
    }
  }
}

export const getAPICache = lazy(() => new APICache(new MMKVStorage(getMmkv())));
