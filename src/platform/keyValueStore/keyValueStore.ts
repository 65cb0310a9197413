import { anyOf, createListeners } from '@/utils/listeners';

export type KeyValue = string | number | boolean;

/** The synchronous store, for small values. */
export interface KeyValueStore {
  getString(key: string): string | undefined;
  getNumber(key: string): number | undefined;
  getBoolean(key: string): boolean | undefined;
  /** Never throws: what a full disk refuses is known until the application ends. */
  set(key: string, value: KeyValue): void;
  /** For what has to outlive the application. Throws if it can't be stored. */
  save(key: string, value: KeyValue): void;
  remove(key: string): void;
  getAllKeys(): string[];
  /** Calls the listener after every change to the key. Returns a function to unsubscribe. */
  subscribe(key: string, listener: () => void): () => void;
}

/** A hint that can't be marked as read mustn't stop the page that shows it. */
export function rememberRefused(store: Omit<KeyValueStore, 'set'>): KeyValueStore {
  const refused = new Map<string, KeyValue>();
  const listeners = createListeners();
  const save = (key: string, value: KeyValue) => {
    refused.delete(key);
    store.save(key, value);
  };
  const read = <T extends KeyValue>(
    key: string,
    type: string,
    readStored: (key: string) => T | undefined,
  ) => {
    const value = refused.get(key);
    if (value === undefined) return readStored(key);
    return typeof value === type ? (value as T) : undefined;
  };
  return {
    getString: key => read(key, 'string', store.getString),
    getNumber: key => read(key, 'number', store.getNumber),
    getBoolean: key => read(key, 'boolean', store.getBoolean),
    save,
    set(key, value) {
      try {
        save(key, value);
      } catch (error) {
        console.error(`KeyValueStore >>> ${key} isn't stored:`, error);
        refused.set(key, value);
        listeners.tell();
      }
    },
    remove(key) {
      refused.delete(key);
      store.remove(key);
    },
    getAllKeys: () => [...new Set([...store.getAllKeys(), ...refused.keys()])],
    subscribe: (key, listener) => anyOf(one => store.subscribe(key, one), listeners.subscribe)(listener),
  };
}
