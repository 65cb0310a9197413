export type KeyValue = string | number | boolean;

/** The synchronous store, for small values. */
export interface KeyValueStore {
  getString(key: string): string | undefined;
  getNumber(key: string): number | undefined;
  getBoolean(key: string): boolean | undefined;
  set(key: string, value: KeyValue): void;
  remove(key: string): void;
  getAllKeys(): string[];
  /** Calls the listener after every change to the key. Returns a function to unsubscribe. */
  subscribe(key: string, listener: () => void): () => void;
}
