/** The asynchronous store: texts under text keys. */
export interface AsyncStore {
  getItem(key: string): Promise<string | null>;
  /** Rejects with a `NotStoredError`. */
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  getAllKeys(): Promise<readonly string[]>;
}

/** The phone has refused to store something, most likely because its disk is full. */
export class NotStoredError extends Error {
  override readonly name = 'NotStoredError';
}

/** So that a caller far above can tell a full disk from its own errors. */
export const nameRefusals = (store: AsyncStore): AsyncStore => ({
  getItem: key => store.getItem(key),
  setItem: (key, value) =>
    store.setItem(key, value).catch(cause => {
      throw new NotStoredError(`${key} isn't stored: ${cause}`, { cause });
    }),
  removeItem: key => store.removeItem(key),
  getAllKeys: () => store.getAllKeys(),
});
