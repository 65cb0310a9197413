/*
 * Copies Ethereum's row of the saved wallet database into a new row for a token. The database is
 * read from IndexedDB, changed in memory by sql.js and written back whole, all while a blank page
 * stands in for the application.
 */
import { createRequire } from 'node:module';
import type { Page } from 'playwright-core';
import initSqlJs from 'sql.js';
import { CoinType } from '@/coins/coinType.table';
import { readIndexedDb } from './storage';

const engine = createRequire(import.meta.url).resolve('sql.js/dist/sql-wasm.wasm');

/** Adds an official token to Ethereum's wallet, where the phone keeps its wallets, and starts the application anew. */
export async function addToken(page: Page, coinType: CoinType, symbol: string, decimals: number) {
  const appUrl = page.url();
  // While it runs, the application would write over it.
  const blank = new URL('/blank', appUrl).href;
  // Has the application's origin, without which its IndexedDB would be out of reach.
  await page.route(blank, route => route.fulfill({ contentType: 'text/html', body: '<p>' }));
  await page.goto(blank);

  const file = (await readIndexedDb(page))['quendalion.db'] ?? '';
  const { Database } = await initSqlJs({ locateFile: () => engine });
  // Latin-1 turns each character back into one byte, the reverse of `readIndexedDb`.
  const database = new Database(Buffer.from(file, 'latin1'));
  database.run(`CREATE TEMP TABLE token AS SELECT * FROM "Wallet" WHERE coinType = '${CoinType.ETH}'`);
  // The first 16 characters of the ID stay and eight new ones follow, so 24 remain 24. Columns not
  // named here, such as the addresses, stay Ethereum's.
  database.run(
    `UPDATE token SET _id = substr(_id, 1, 16) || '00000001', coinType = ?, symbol = ?, decimals = ?`,
    [coinType, symbol, decimals],
  );
  database.run('INSERT INTO "Wallet" SELECT * FROM token; DROP TABLE token');
  const bytes = Buffer.from(database.export()).toString('base64');
  database.close();

  await page.evaluate(async text => {
    const changed = Uint8Array.from(atob(text), character => character.charCodeAt(0));
    const opened = await new Promise<IDBDatabase>(resolve => {
      const request = indexedDB.open('quendalion');
      request.onsuccess = () => resolve(request.result);
    });
    const transaction = opened.transaction('entries', 'readwrite');
    transaction.objectStore('entries').put(changed, 'quendalion.db');
    // Leaving the page before the transaction completes could lose the change.
    await new Promise(resolve => {
      transaction.oncomplete = resolve;
    });
    opened.close();
  }, bytes);
  await page.goto(appUrl);
}
