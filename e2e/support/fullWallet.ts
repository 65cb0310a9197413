/** Puts coins into a phone's wallet as if somebody had collected them for years. */
import { createRequire } from 'node:module';
import type { Page } from 'playwright-core';
import initSqlJs, { type Database } from 'sql.js';
import { readIndexedDb } from './storage';

const engine = createRequire(import.meta.url).resolve('sql.js/dist/sql-wasm.wasm');

/** Changes the saved database while the application is away, and opens the application again. */
export async function changeDatabase(page: Page, change: (database: Database) => void): Promise<void> {
  const address = page.url();
  // Once the page has left, nothing of it writes over the change.
  const away = new URL('/away', address).href;
  await page.route(away, route => route.fulfill({ contentType: 'text/html', body: '' }));
  await page.goto(away);
  const file = (await readIndexedDb(page))['quendalion.db'] ?? '';
  const { Database } = await initSqlJs({ locateFile: () => engine });
  const database = new Database(Buffer.from(file, 'latin1'));
  change(database);
  const changed = Buffer.from(database.export()).toString('base64');
  database.close();
  await page.evaluate(async base64 => {
    const bytes = Uint8Array.from(atob(base64), character => character.charCodeAt(0));
    await new Promise<void>((resolve, reject) => {
      const request = indexedDB.open('quendalion');
      request.onerror = () => reject(request.error);
      request.onsuccess = () => {
        const transaction = request.result.transaction('entries', 'readwrite');
        transaction.objectStore('entries').put(bytes, 'quendalion.db');
        transaction.oncomplete = () => {
          request.result.close();
          resolve();
        };
      };
    });
  }, changed);
  await page.goto(address);
}

export interface SeededCoin {
  coinType: string;
  name: string;
  symbol: string;
  balance: string;
  address?: string;
}

/** To the software wallet, or to a card that is set up with them. */
export function addCoins(database: Database, coins: readonly SeededCoin[], card?: { cardId: string }): void {
  if (card) {
    database.run(
      'INSERT INTO Card (cardId, onboarded, onboardedAt, manuallySortedCoinTypes) VALUES (?, 1, 1, ?)',
      [card.cardId, '[]'],
    );
  }
  const cardId =
    card?.cardId ?? database.exec("SELECT cardId FROM Card WHERE cardId LIKE 'SW%'")[0]?.values[0]?.[0] ?? '';
  coins.forEach(({ coinType, name, symbol, balance, address }, index) => {
    const addresses = [
      {
        index: 0,
        address: address ?? `0x${(index + 1).toString(16).padStart(40, '0')}`,
        label: '1',
        keyId: `${coinType}00000000`,
        balance,
        hidden: false,
        payload: null,
      },
    ];
    database.run(
      `INSERT INTO Wallet (_id, cardId, coinType, coinName, addresses, symbol, decimals, explorerUrl, enabled)
       VALUES (?, ?, ?, ?, ?, ?, 18, '', 1)`,
      [
        (0xf000 + index).toString(16).padStart(24, '0'),
        cardId,
        coinType,
        name,
        JSON.stringify(addresses),
        symbol,
      ],
    );
  });
}
