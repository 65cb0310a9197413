/** Reads and changes a phone's stored data from outside of the application. */
import { createRequire } from 'node:module';
import type { Page } from 'playwright-core';
import initSqlJs, { type Database } from 'sql.js';

const engine = createRequire(import.meta.url).resolve('sql.js/dist/sql-wasm.wasm');
const DATABASE = 'quendalion.db';

/** All entries of the page's IndexedDB, with bytes as text. Keys that the browser protects are left out. */
export function readIndexedDb(page: Page): Promise<Record<string, string>> {
  return page.evaluate(async () => {
    const database = await new Promise<IDBDatabase>((resolve, reject) => {
      const request = indexedDB.open('quendalion');
      request.onsuccess = () => resolve(request.result);
      request.onerror = () => reject(request.error);
    });
    const entries = database.transaction('entries').objectStore('entries');
    const all = <T>(request: IDBRequest<T>) =>
      new Promise<T>(resolve => {
        request.onsuccess = () => resolve(request.result);
      });
    const [keys, stored] = await Promise.all([all(entries.getAllKeys()), all(entries.getAll())]);
    database.close();
    const values = await Promise.all(
      stored.map(value => (value instanceof Blob ? value.arrayBuffer() : value)),
    );
    const latin = (bytes: Uint8Array) =>
      Array.from({ length: Math.ceil(bytes.length / 4096) }, (_, part) =>
        String.fromCharCode(...bytes.subarray(part * 4096, (part + 1) * 4096)),
      ).join('');
    const textOf = (value: unknown): string => {
      if (value instanceof ArrayBuffer) return latin(new Uint8Array(value));
      if (value instanceof Uint8Array) return latin(value);
      if (value instanceof CryptoKey) return value.extractable ? 'an extractable key' : '';
      if (value && typeof value === 'object') return Object.values(value).map(textOf).join('\n');
      return String(value);
    };
    return Object.fromEntries(keys.map((key, index) => [String(key), textOf(values[index])]));
  });
}

/** Decrypts a secret of the application, which only works within its own page. */
export function readKeychain(page: Page, name: string): Promise<string> {
  return page.evaluate(async name => {
    const database = await new Promise<IDBDatabase>((resolve, reject) => {
      const request = indexedDB.open('quendalion');
      request.onsuccess = () => resolve(request.result);
      request.onerror = () => reject(request.error);
    });
    const entries = database.transaction('entries').objectStore('entries');
    const get = <T>(key: string) =>
      new Promise<T | undefined>(resolve => {
        const request = entries.get(key);
        request.onsuccess = () => resolve(request.result);
      });
    const [key, sealed] = await Promise.all([
      get<CryptoKey>('keychain-key'),
      get<{ iv: BufferSource; data: BufferSource }>(`keychain/${name}`),
    ]);
    database.close();
    if (!key || !sealed) return '';
    const secret = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, key, sealed.data);
    return new TextDecoder().decode(secret);
  }, name);
}

export const readLocalStorage = (page: Page): Promise<Record<string, string>> =>
  page.evaluate(() => ({ ...localStorage }));

/** Opens the last saved version of the application's database. */
async function openSavedDatabase(page: Page): Promise<Database | undefined> {
  const file = (await readIndexedDb(page))[DATABASE];
  if (!file) return undefined;
  const sqlite = await initSqlJs({ locateFile: () => engine });
  return new sqlite.Database(Buffer.from(file, 'latin1'));
}

/** The result of a query on the saved database. Empty if there is no database yet. */
export async function queryDatabase(page: Page, sql: string): Promise<unknown[][]> {
  const database = await openSavedDatabase(page);
  if (!database) return [];
  const rows = database.exec(sql)[0]?.values ?? [];
  database.close();
  return rows;
}

/** The software wallet's first addresses, by coin. */
export async function readAddresses(page: Page): Promise<Record<string, string>> {
  const rows = await queryDatabase(page, 'SELECT coinType, addresses FROM "Wallet" ORDER BY coinType');
  return Object.fromEntries(
    rows.map(([coinType, addresses]) => [coinType, JSON.parse(String(addresses))[0].address]),
  );
}

/** Opens an empty page in place of the application, changes what it has saved, and starts it again. */
async function whileClosed(page: Page, change: () => Promise<void>): Promise<void> {
  const address = page.url();
  // A new database is saved a moment after the first screen.
  while (!(await readIndexedDb(page))[DATABASE]) await page.waitForTimeout(50);
  const away = new URL('/away', address).href;
  await page.route(away, route => route.fulfill({ contentType: 'text/html', body: '' }));
  await page.goto(away);
  await change();
  // A route would turn off the browser's cache.
  await page.unroute(away);
  await page.goto(address);
}

/** Writes entries of the page's IndexedDB from base64. Those without a value are deleted. */
const writeEntries = (page: Page, changes: Record<string, string>): Promise<void> =>
  page.evaluate(
    all =>
      new Promise<void>((resolve, reject) => {
        const request = indexedDB.open('quendalion');
        request.onerror = () => reject(request.error);
        request.onsuccess = () => {
          const transaction = request.result.transaction('entries', 'readwrite');
          const entries = transaction.objectStore('entries');
          for (const [name, value] of Object.entries(all))
            if (value)
              entries.put(
                Uint8Array.from(atob(value), character => character.charCodeAt(0)),
                name,
              );
            else entries.delete(name);
          transaction.oncomplete = () => {
            request.result.close();
            resolve();
          };
        };
      }),
    changes,
  );

/** Changes the saved database while the application is closed, and opens the application again. */
export const changeDatabase = (page: Page, change: (database: Database) => void): Promise<void> =>
  whileClosed(page, async () => {
    const database = await openSavedDatabase(page);
    if (!database) throw new Error('The application has saved no database');
    change(database);
    const changed = database.export();
    database.close();
    await writeEntries(page, { [DATABASE]: Buffer.from(changed).toString('base64') });
  });

/** Cuts off what the application has saved under this key, and opens it again. */
export const spoilRecord = (page: Page, key: string): Promise<void> =>
  whileClosed(page, () =>
    page.evaluate(key => localStorage.setItem(key, String(localStorage.getItem(key)).slice(0, 20)), key),
  );

/** Deletes entries of the page's IndexedDB while the application is closed, and opens the application again. */
export const removeEntries = (page: Page, ...names: string[]): Promise<void> =>
  whileClosed(page, () => writeEntries(page, Object.fromEntries(names.map(name => [name, '']))));

export const loseDatabase = (page: Page): Promise<void> => removeEntries(page, DATABASE);
