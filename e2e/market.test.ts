/** The market: lists that don't get mixed up, a coin's chart and figures, an article. */
import { knownPhrase } from 'simulators/card/prepared';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { awaitedLater, closeBrowser, openPhone, openTab, type Phone, pressButton } from './support/phone';
import { picture } from './support/picture';
import { restoreWallet } from './support/softwareWallet';

/**
 * Both tests use this phone in order. The second begins on the Market tab, with Bitcoin in the
 * list, where the first one ends.
 */
let phone: Phone;
beforeAll(async () => {
  phone = await openPhone(inject('appUrl'));
  await phone.page.clock.install();
  await restoreWallet(phone.page, knownPhrase);
  await openTab(phone.page, 'Market');
});
afterAll(async () => {
  // The phone is undefined if opening it failed; the browser still has to be closed then.
  await phone?.close();
  await closeBrowser();
});

/** The home keeps the market mounted while somebody looks at the wallet. */
async function comeBackLater(request: string): Promise<void> {
  const { page, services } = phone;
  // Counts the requests so far whose path or body contains the text. Looking into the body tells
  // apart queries that share one path.
  const count = async () =>
    (await services.requests()).filter(({ path, body }) =>
      `${path} ${JSON.stringify(body)}`.includes(request),
    ).length;
  await openTab(page, 'Wallet');
  const before = await count();
  // Eleven minutes make the data old enough to be fetched again. As the market stays mounted,
  // coming back has to trigger that by itself, with one request more than before.
  await page.clock.fastForward(11 * 60_000);
  await openTab(page, 'Market');
  await expect.poll(count).toBe(before + 1);
}

const bitcoin = () => phone.page.getByTestId(`market_coin_${CoinType.BTC}`);

test('a late answer for one category is never shown under another one', async () => {
  const { page, services } = phone;
  await bitcoin().waitFor();
  await picture(page, 'market');
  await services.fail({ path: '/api', contains: 'DECENTRALIZED_FINANCE_DEFI', delay: 2500 });
  // Set up before the category is chosen, because an event that has already passed can't be waited
  // for.
  const slowAnswer = awaitedLater(
    page.waitForEvent(
      'requestfinished',
      request => !!request.postData()?.includes('DECENTRALIZED_FINANCE_DEFI'),
    ),
  );
  const choose = async (from: string, to: string) => {
    await pressButton(page, from);
    await page.getByRole('radio', { name: to }).click();
  };
  await choose('All coins', 'DeFi');
  // Bitcoin belongs to the list before. It has to go when DeFi is chosen, not stay under the new
  // heading.
  await expect.poll(() => bitcoin().count()).toBe(0);
  await choose('DeFi', 'Memes');
  await page.getByText('DOGE', { exact: true }).waitFor();
  // By now the memes are shown and the DeFi answer, 2.5 seconds late, has just come in. If it were
  // drawn regardless of the choice, UNI would appear.
  await slowAnswer;
  // The result is drawn in the next frames.
  await page.waitForTimeout(100);
  expect(await page.getByText('DOGE', { exact: true }).count()).toBe(1);
  expect(await page.getByText('UNI', { exact: true }).count()).toBe(0);
  await picture(page, 'memes');
  await choose('Memes', 'All coins');
  await bitcoin().waitFor();

  // Another order begins at the top, also for somebody who has scrolled.
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, 3000);
  // The row has left the DOM, so the list is scrolled well past it. That it returns after the new
  // order shows that the list is back at the top.
  await bitcoin().waitFor({ state: 'detached' });
  await choose('Most traded', 'Largest');
  await bitcoin().waitFor();
  await comeBackLater('GetPopularCoins');
});

test('a coin shows its chart, its figures and what is said of it; an article opens', async () => {
  const { page } = phone;
  await bitcoin().click();
  await page.getByText('Rank', { exact: true }).waitFor();
  await page.getByText('#1', { exact: true }).waitFor();
  await page.getByRole('radio', { name: '1M' }).click();
  await picture(page, 'coin');
  await page.getByRole('link', { name: /Bitcoin fees fall/ }).click();
  await page.getByRole('button', { name: 'Close' }).last().waitFor();
  // The article is a document of its own inside an iframe, which locators of the page don't look
  // into.
  await page
    .frameLocator('iframe')
    .last()
    .getByText('Nobody who writes to you first needs your recovery phrase.')
    .waitFor();
  await pressButton(page, 'Close');
  await openTab(page, 'News');
  await page.getByRole('link', { name: /A quiet week/ }).waitFor();
  await picture(page, 'news');
  // News is kept in the same way, so it also has to fetch its list again after a long absence.
  await comeBackLater('/feed/list/trending');
});
