/**
 * Services that return invalid data, in one field of each entry at a time. No page may be empty or fail to render, and
 * the next start must work with what was stored.
 */
import { knownPhrase } from 'simulators/card/prepared';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { closeBrowser, goBack, openPhone, openTab, type Phone } from './support/phone';
import { fetchLate } from './support/poorNetwork';
import { restoreWallet } from './support/softwareWallet';
import { spoil } from './support/spoil';

/** `ROUNDS=200` tests many more errors than there is time for in a normal run. */
const ROUNDS = Number(process.env.ROUNDS ?? 4);
const CARRIED_UNCHANGED = /\/(flags|pages|nodes|proxy)\//;

let phone: Phone;
let round: number | undefined;
const told: string[] = [];

beforeAll(async () => {
  phone = await openPhone(inject('appUrl'));
  await phone.page.route(`${phone.services.url}/**`, async route => {
    if (round === undefined || CARRIED_UNCHANGED.test(route.request().url())) return route.fallback();
    const response = await fetchLate(route);
    if (!response) return route.abort();
    const answer = await response.json().catch(() => undefined);
    if (!answer) return route.fulfill({ response });
    const question = /\{\s*(\w+)/.exec(route.request().postData() ?? '')?.[1];
    spoil(answer.data ?? answer, round, question ?? new URL(route.request().url()).pathname, told);
    return route.fulfill({ response, json: answer });
  });
  await restoreWallet(phone.page, knownPhrase);
  await phone.page.getByTestId('wallet_total_amount').waitFor();
});
afterAll(async () => {
  await phone?.close();
  await closeBrowser();
});

const settle = () => phone.page.waitForLoadState('networkidle', { timeout: 5000 }).catch(() => {});

const PAGES: [string, () => Promise<void>][] = [
  ['home', async () => {}],
  ['earn', () => openTab(phone.page, 'Earn')],
  ['collectibles', () => openTab(phone.page, 'NFT')],
  ['market', () => openTab(phone.page, 'Market')],
  ['news', () => openTab(phone.page, 'News')],
  ['explore', () => openTab(phone.page, 'Explore')],
];
const OVER_THE_HOME = ['Notifications', 'History'];

/** Fails if a page has no text. */
async function visitAll(): Promise<void> {
  const { page } = phone;
  const look = async (name: string) => {
    await settle();
    // On a busy machine, a page may still be loading.
    await expect.poll(() => page.locator('body').innerText(), { message: name }).toMatch(/\S/);
  };
  await page.reload();
  for (const [name, open] of PAGES) {
    await open();
    await look(name);
  }
  await openTab(page, 'Wallet');
  for (const name of OVER_THE_HOME) {
    await page
      .getByRole('button', { name: new RegExp(`^${name}`) })
      .first()
      .click();
    await look(name);
    await goBack(page);
  }
}

const failures = () => phone.console.filter(line => /ErrorBoundary/.test(line));

test.each(Array.from({ length: ROUNDS }, (_, index) => index))(
  'the application survives wrong answers of all services, round %i',
  async index => {
    round = index * 7;
    told.length = 0;
    await visitAll();
    expect(told.length).toBeGreaterThan(20);
    expect(failures(), told.join('\n')).toEqual([]);
  },
);

test('after the wrong answers, everything is shown again', async () => {
  round = undefined;
  await visitAll();
  expect(failures()).toEqual([]);
  expect(phone.errors).toEqual([]);
});
