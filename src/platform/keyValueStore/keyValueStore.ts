export type KeyValue = string | number | boolean;

/** The synchronous store: small values that are read and written at once. */
export interface KeyValueStore {
  getString(key: string): string | undefined;
  getNumber(key: string): number | undefined;
  getBoolean(key: string): boolean | undefined;
  set(key: string, value: KeyValue): void;
  remove(key: string): void;
  getAllKeys(): string[];
  /** Calls the listener after every change to one key; answers how to stop that. */
  subscribe(key: string, listener: () => void): () => void;
}
