/*
 * Builds the synchronous store on `WebStorage`, with the prefix `sync:` and a set of listeners for
 * each key. A change goes to the storage first and then to the key's listeners, so a listener that
 * reads gets the new value. `rememberRefused` wraps the result and adds `set`, which keeps in
 * memory what the storage refuses.
 */
import { DamagedDataError } from '@/utils/damagedDataError';
import { lazy } from '@/utils/singleton';
import { type KeyValue, type KeyValueStore, rememberRefused } from './keyValueStore';
import { WebStorage } from './webStorage';

/** Values are stored as JSON to keep their type. */
function createStore(): KeyValueStore {
  const storage = new WebStorage('sync:');
  const listeners = new Map<string, Set<() => void>>();
  const tell = (key: string) => {
    // Goes through a copy, so that listeners may subscribe or unsubscribe while they are called.
    for (const listener of [...(listeners.get(key) ?? [])]) listener();
  };
  const read = (key: string): unknown => {
    const text = storage.get(key);
    try {
      return text === undefined ? undefined : JSON.parse(text);
    } catch (error) {
      // Text that isn't JSON is reported with its key instead of passing for a missing value.
      throw new DamagedDataError(key, error);
    }
  };
  return rememberRefused({
    getString: key => ofType(read(key), 'string'),
    getNumber: key => ofType(read(key), 'number'),
    getBoolean: key => ofType(read(key), 'boolean'),
    save(key: string, value: KeyValue) {
      // If this throws, `tell` isn't reached; for `set`, the wrapper then tells its own listeners.
      storage.set(key, JSON.stringify(value));
      tell(key);
    },
    remove(key) {
      storage.remove(key);
      tell(key);
    },
    getAllKeys: () => storage.keys(),
    subscribe(key, listener) {
      const ofKey = listeners.get(key) ?? new Set();
      listeners.set(key, ofKey.add(listener));
      return () => ofKey.delete(listener);
    },
  });
}

interface Types {
  string: string;
  number: number;
  boolean: boolean;
}

function ofType<T extends keyof Types>(value: unknown, type: T): Types[T] | undefined {
  // A value of another type reads as missing: the stored text `1` is undefined for `getString`.
  return typeof value === type ? (value as Types[T]) : undefined;
}

export const getMmkv = lazy(createStore);
