/**
 * For how long a page stands still after a press or a letter, on a phone whose processor is six times slower than this
 * one, with many coins and payments. PROFILE=folder keeps a processor profile of each (with the names of the sources).
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import type { Locator, Page } from 'playwright-core';
import { routes } from 'simulators/services/routes';
import { startServices } from 'simulators/services/server';
import { CoinType } from '@/coins/coinType.table';
import { closeBrowser, goBack, openPhone, openTab } from '../../e2e/support/phone';
import { buildWeb } from '../webBuild';
import { serveFolder } from '../webServer';
import { fillPhone } from './fullPhone';
import { median, print } from './measure';

const SLOWNESS = 6;
const ROUNDS = 3;
const PRESS_MS = 100;
const LETTER_MS = 50;
/** What a press begins, answers of services included, is over by then. */
const SETTLED_MS = 2000;

const profiles = process.env.PROFILE;
const services = await startServices(routes);
const application = await serveFolder(buildWeb({ simulators: true, isReadable: !!profiles }));
const phone = await openPhone(application.url, { servicesUrl: services.url });
const { page, context } = phone;
const devTools = await context.newCDPSession(page);

await fillPhone(phone, { tokens: 100, transactions: 20_000 });

declare global {
  /** The longest time in which nothing else could run, since the last question. */
  var askStandstill: () => number;
}

await context.addInitScript(() => {
  const { port1, port2 } = new MessageChannel();
  let last = performance.now();
  let longest = 0;
  let isSaving = false;
  port1.onmessage = () => {
    const now = performance.now();
    if (!isSaving) longest = Math.max(longest, now - last);
    isSaving = false;
    last = now;
    port2.postMessage(0);
  };
  port2.postMessage(0);
  globalThis.askStandstill = () => {
    const answer = longest;
    longest = 0;
    return answer;
  };
  // The whole database is written after each change, which only a browser does.
  const put = IDBObjectStore.prototype.put;
  IDBObjectStore.prototype.put = function (...entry) {
    if (entry[0] instanceof Blob) isSaving = true;
    return put.apply(this, entry);
  };
});
await page.reload();
await page.getByTestId('wallet_send_btn').waitFor();
await page.waitForTimeout(SETTLED_MS * 2);

const times = new Map<string, { aim: number; found: number[] }>();

async function measure(what: string, aim: number, settled: number, press: () => Promise<unknown>) {
  const isProfiled = profiles && !times.has(what);
  if (isProfiled) {
    await devTools.send('Profiler.enable');
    await devTools.send('Profiler.setSamplingInterval', { interval: 200 });
    await devTools.send('Profiler.start');
  }
  await page.evaluate(() => askStandstill());
  await press();
  await page.waitForTimeout(settled);
  const time = (await page.evaluate(() => askStandstill())) * SLOWNESS;
  if (isProfiled) {
    const { profile } = await devTools.send('Profiler.stop');
    mkdirSync(profiles, { recursive: true });
    writeFileSync(path.join(profiles, `${what.replaceAll(/\W+/g, '-')}.cpuprofile`), JSON.stringify(profile));
  }
  const { found } = times.get(what) ?? { found: [] };
  times.set(what, { aim, found: [...found, time] });
}

const press = (what: string, action: () => Promise<unknown>) => measure(what, PRESS_MS, SETTLED_MS, action);

async function type(what: string, field: Locator, text: string) {
  await field.click();
  for (const letter of text) await measure(what, LETTER_MS, 250, () => page.keyboard.type(letter));
}

const tap = (testId: string) => page.getByTestId(testId).last().click();

/** Each begins and ends at the home. */
const roads: Record<string, (page: Page) => Promise<void>> = {
  home: async () => {
    await press('Hide the amounts', () => page.getByText('Total assets').click());
    await press('Show the amounts', () => page.getByText('Total assets').click());
    await press('Open a coin on the home', () => page.getByText('Ethereum', { exact: true }).first().click());
  },
  history: async () => {
    await press('History', () => tap('wallet_history'));
    await press('Scroll the history', async () => {
      await page.mouse.move(195, 500);
      for (let turn = 0; turn < 10; turn++) await page.mouse.wheel(0, 600);
    });
    await press('A payment', () => page.getByTestId('history_item').last().click());
    await goBack(page);
    await press('Back to the home', () => goBack(page));
  },
  send: async () => {
    await press('Send', () => tap('wallet_send_btn'));
    await type('A letter in the search', page.getByLabel('Search by name or symbol'), 'ether');
    await press('The form', () => tap(`select_coin_${CoinType.ETH}`));
    await type('A letter in an address', page.getByTestId('address_text_input').last(), '0x9858EfFD23');
    await type('A digit in an amount', page.getByTestId('amount_text_input').last(), '0.125');
    await goBack(page);
    await goBack(page);
  },
  tabs: async () => {
    for (const tab of ['Earn', 'NFT', 'Crypto', 'Market', 'Explore', 'Settings', 'Wallet'])
      await press(`Tab ${tab}`, () => openTab(page, tab));
  },
};

const asked = process.env.ROADS?.split(',') ?? Object.keys(roads);
for (let round = 0; round < ROUNDS; round++) {
  for (const road of asked) await roads[road]?.(page);
}

print(
  `Longest standstill after a press, ${SLOWNESS} times slower`,
  [...times].map(([what, { aim, found }]) => ({ what, measured: median(found), against: aim, aim: 1 })),
);
await closeBrowser();
process.exit(0);
