/** Named values in the browser's IndexedDB, or in memory if there is none (in tests). */
const memory = new Map<string, unknown>();

let opened: Promise<IDBDatabase> | undefined;

/** The next use reconnects. */
const forget = () => {
  opened = undefined;
};

/** Opened on first use. Calling it early saves time later. */
export function openEntries(): Promise<IDBDatabase> {
  opened ??= new Promise((resolve, reject) => {
    const request = indexedDB.open('quendalion', 1);
    request.onupgradeneeded = () => request.result.createObjectStore('entries');
    request.onsuccess = () => {
      // The browser may close the connection when it is short of storage or memory.
      request.result.onclose = forget;
      resolve(request.result);
    };
    request.onerror = () => {
      forget();
      reject(request.error);
    };
  });
  return opened;
}

async function withEntries<T>(
  mode: IDBTransactionMode,
  act: (entries: IDBObjectStore) => IDBRequest<T>,
): Promise<T> {
  const transaction = (await openEntries()).transaction('entries', mode);
  const request = act(transaction.objectStore('entries'));
  return new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve(request.result);
    transaction.onerror = () => reject(transaction.error);
    transaction.onabort = () => reject(transaction.error);
  });
}

export async function readEntry<T>(key: string): Promise<T | undefined> {
  if (!globalThis.indexedDB) return memory.get(key) as T | undefined;
  return withEntries('readonly', entries => entries.get(key) as IDBRequest<T | undefined>);
}

export async function writeEntry(key: string, value: unknown): Promise<void> {
  if (!globalThis.indexedDB) memory.set(key, value);
  else await withEntries('readwrite', entries => entries.put(value, key));
}

export async function removeEntry(key: string): Promise<void> {
  if (!globalThis.indexedDB) memory.delete(key);
  else await withEntries('readwrite', entries => entries.delete(key));
}

/** The names of all entries that start with the prefix. */
export async function listEntries(prefix: string): Promise<string[]> {
  const names = globalThis.indexedDB
    ? await withEntries('readonly', entries => entries.getAllKeys() as IDBRequest<string[]>)
    : [...memory.keys()];
  return names.filter(name => name.startsWith(prefix));
}
