/** What a phone keeps, read from outside of the application. */
import { createRequire } from 'node:module';
import type { Page } from 'playwright-core';
import initSqlJs from 'sql.js';

const engine = createRequire(import.meta.url).resolve('sql.js/dist/sql-wasm.wasm');

/** Every entry of the page's IndexedDB, its bytes as text. Keys that the browser keeps to itself stay out. */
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
    const [keys, values] = await Promise.all([all(entries.getAllKeys()), all(entries.getAll())]);
    database.close();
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

export const readLocalStorage = (page: Page): Promise<Record<string, string>> =>
  page.evaluate(() => ({ ...localStorage }));

/** The rows of a query on the application's database, as it was saved last. */
export async function queryDatabase(page: Page, sql: string): Promise<unknown[][]> {
  const file = (await readIndexedDb(page))['quendalion.db'];
  if (!file) return [];
  const { Database } = await initSqlJs({ locateFile: () => engine });
  const database = new Database(Buffer.from(file, 'latin1'));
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
