/*
 * Drives the wallet's home screen in a browser and compares what it shows with what the backend
 * answered. The tests in the first group share one phone and one set of coins, so they run in
 * order and put back what they change: the chart, hidden amounts, screen size, network and
 * failures. The expected total isn't a constant: `listen` notes balances and prices on their way
 * to the page, and the first test compares the displayed text with their sum. The tests after the
 * group open a phone of their own, set up as each case needs.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, inject, test, vi } from 'vitest';
import { newAddress, openFundedWallet } from './support/ethereum';
import { addCoins, type SeededCoin } from './support/fullWallet';
import { closeBrowser, goBack, openPhone, openTab, type Phone, pressButton } from './support/phone';
import { picture } from './support/picture';
import { fetchLate } from './support/poorNetwork';
import { becomeKnownPhone } from './support/setUpCard';
import { restoreWallet } from './support/softwareWallet';
import { changeDatabase } from './support/storage';

afterAll(closeBrowser);

/**
 * Ethereum has to stay the second entry: `beforeAll` funds `COINS[1]`, and the test with the long
 * list copies it. Every coin is stored with a balance of 0, so a higher total must come from an
 * answer of the backend.
 */
const COINS = [
  ['00BIP86', 'Bitcoin Taproot', 'BTC', 'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr'],
  // Its own: others pay from the shared ones at any moment.
  ['3C', 'Ethereum', 'ETH', newAddress()],
  ['90', 'XRP', 'XRP', 'rHb9CJAWyB4rj91VRWn96DkukG4bwdtyTh'],
  ['C3', 'Tron', 'TRX', 'TJRyWwFs9wTFGZg3JbrVriFbNfCug5tDeC'],
].map(([coinType = '', name = '', symbol = '', address = '']) => ({
  coinType,
  name,
  symbol,
  address,
  balance: '0',
}));

/**
 * Balances and prices are both optional, because an answer may carry just one of them for a coin.
 */
interface Answered {
  cryptoCurrency: string;
  infoList?: { balance: string | null }[];
  marketData?: { priceUsd: string | null };
}

/** Reads the backend's last figures for each coin, before the application gets them. */
async function listen({ page, services }: Phone): Promise<() => string> {
  // A later answer replaces the figure of the same coin, so a refresh doesn't add to the sum.
  const balances = new Map<string, number>();
  const prices = new Map<string, number>();
  await page.route(`${services.url}/api**`, async route => {
    const response = await fetchLate(route);
    const answer = await response?.json().catch(() => undefined);
    // The page was closed in the meantime.
    if (!answer) return;
    // Answers to other queries have no `getWallets`. They give an empty list, and go to the page
    // unchanged.
    const answered: Answered[] = answer.data?.getWallets ?? [];
    // What comes along with stakes isn't what the home shows.
    const hasBalances = route.request().postData()?.includes('query getBalances');
    for (const { cryptoCurrency, infoList, marketData } of answered) {
      if (infoList && hasBalances) {
        // A coin can have several entries, which are added up. An unknown balance counts as
        // nothing, because `Number(null)` is 0: '1.5' and null give 1.5.
        const sum = infoList.reduce((total, { balance }) => total + Number(balance), 0);
        balances.set(cryptoCurrency, sum);
      }
      if (marketData) prices.set(cryptoCurrency, Number(marketData.priceUsd));
    }
    // Passed on only after the maps are filled. Otherwise, the page could show a figure that the
    // expected sum doesn't contain yet.
    await route.fulfill({ response });
  });
  return () => {
    // Each coin is rounded to cents before the sum. Two coins worth $0.004 each give $0.00, where
    // rounding at the end would give $0.01. A coin whose price hasn't come yet adds nothing.
    const cents = [...balances].map(([coin, balance]) => Math.round(balance * (prices.get(coin) ?? 0) * 100));
    const total = cents.reduce((sum, value) => sum + value, 0) / 100;
    return `$ ${total.toLocaleString('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 2 })}`;
  };
}

/**
 * The callers first wait for the start screen, so that the application is running before its
 * database is changed.
 */
async function openCardWith(page: Page, coins: readonly SeededCoin[]): Promise<void> {
  await becomeKnownPhone(page);
  await changeDatabase(page, database => addCoins(database, coins, { cardId: 'QDUe2e' }));
}

/**
 * Reads the text once, without waiting for a certain value. Tests that expect a change have to
 * poll it.
 */
const shownTotal = (page: Page) => page.getByTestId('wallet_total_amount').innerText();

describe('a wallet with money', () => {
  let phone: Phone;
  let page: Page;
  let plainSum: () => string;
  beforeAll(async () => {
    phone = await openPhone(inject('appUrl'));
    page = phone.page;
    await phone.services.fund({ chain: 'ETH', address: COINS[1]?.address ?? '', amount: '2' });
    // Listens before the coins are in the database, so that the first answer with their balances
    // isn't missed.
    plainSum = await listen(phone);
    await page.getByText('I don’t have a card').waitFor();
    await openCardWith(page, COINS);
  });
  afterAll(() => phone.close());

  test('the total is the sum of the backend’s balances, also after a refresh', async () => {
    // Waits for a digit other than zero first. Before the balances arrive, both sides could be "$
    // 0.00", and the comparison would succeed too early.
    await expect.poll(() => shownTotal(page)).toMatch(/[1-9]/);
    // Both sides are read again in each attempt, because an answer may change the expected sum
    // while the page still shows the last one.
    await expect.poll(async () => (await shownTotal(page)) === plainSum()).toBe(true);
    await page.getByRole('button', { name: 'Refresh' }).click();
    await expect.poll(async () => (await shownTotal(page)) === plainSum()).toBe(true);
    expect(plainSum()).not.toBe('$ 0.00');
  });

  test('a finger on the chart shows the total of that moment, until it leaves', async () => {
    await page.getByText('Details').click();
    const chart = page.getByTestId('wallet_trend_chart');
    // The position is measured only once, so the chart must have come to rest before.
    await page.waitForTimeout(600);
    const box = await chart.boundingBox();
    if (!box) throw new Error('no chart');
    const now = await shownTotal(page);
    await page.mouse.move(box.x + box.width / 2, box.y + 20);
    await page.mouse.down();
    // From the middle to 40 pixels from the left edge, in steps, so that the chart gets moves in
    // between as from a finger.
    await page.mouse.move(box.x + 40, box.y + 20, { steps: 8 });
    await page.getByText(/^\d{4}\/\d{1,2}\/\d\d \d\d:\d\d$/).waitFor();
    expect(await shownTotal(page)).not.toBe(now);
    await page.mouse.up();
    await expect.poll(() => shownTotal(page)).toBe(now);
    await page.getByText('Details').click();
  });

  test('hidden amounts are shown nowhere, also after a restart; prices are', async () => {
    await page.getByText('Total assets').click();
    // The choice must be stored: after the reload, nobody presses "Total assets" again before the
    // text is read.
    await page.reload();
    await page.getByText('Ethereum').waitFor();
    const text = await page.locator('body').innerText();
    expect(text).toContain('********');
    // Finds an amount before its symbol, such as "2 ETH". Asterisks before the symbol don't match,
    // as they aren't digits.
    expect(text).not.toMatch(/\d\s(ETH|BTC|XRP|TRX)/);
    expect(text).toMatch(/\$ [1-9][\d,.]+/);
    // Shows the amounts again, since later tests look for digits in the total.
    await page.getByText('Total assets').click();
  });

  test('opening the last coin of the list scrolls its addresses into view', async () => {
    await page.setViewportSize({ width: 390, height: 640 });
    await page.locator('#root').getByRole('button', { expanded: false }).last().click();
    const address = page.getByText(/ 1$/).last();
    const isInSight = () =>
      address.evaluate(element => {
        // Being in the document isn't enough. The element at a point 4 pixels from the left edge
        // and at half the height must be the address or within it. Below the screen there is no
        // element, and under a bar it is the bar, so both give false.
        const { x, y, height } = element.getBoundingClientRect();
        return element.contains(document.elementFromPoint(x + 4, y + height / 2));
      });
    await expect.poll(isInSight).toBe(true);
    // The tests that follow use the same page, and get the taller screen back.
    await page.setViewportSize({ width: 390, height: 844 });
  });

  test('only coins with a balance can be sent', async () => {
    await page.getByTestId('wallet_send_btn').click();
    const coin = (coinType: string) => page.getByTestId(`select_coin_${coinType}`);
    await coin('3C').waitFor();
    expect(await coin('3C').isEnabled()).toBe(true);
    await page.getByLabel('Search by name or symbol').fill('nothing like it');
    await page.getByText('No coin found').waitFor();
    await page.getByLabel('Search by name or symbol').fill('eth');
    // Of the four coins, only Ethereum has "eth" in its name or symbol. The list is polled, as it
    // may still show the last search.
    await expect.poll(() => page.locator('[data-testid^=select_coin_]').count()).toBe(1);
    await page.getByRole('button', { name: 'Back' }).click();
  });

  test('offline, the last amounts are shown with their time', async () => {
    await phone.context.setOffline(true);
    await page.getByText('You’re offline.').waitFor();
    // The part before the time may be empty, so both a bare time and one with a date match.
    expect(await page.getByText(/Last updated: [\d-]*\s?\d\d:\d\d/).count()).toBe(1);
    expect(await shownTotal(page)).toMatch(/[1-9]/);
    await phone.context.setOffline(false);
    await page.getByText('You’re offline.').waitFor({ state: 'detached' });
  });

  test('a failing backend is reported until it answers again', async () => {
    await phone.services.fail({ path: '/api', status: 500 });
    await page.getByRole('button', { name: 'Refresh' }).click();
    await page.getByText('This couldn’t be refreshed.').waitFor();
    expect(await shownTotal(page)).toMatch(/[1-9]/);
    await phone.services.reset();
    // Nobody has to press anything, nor wait for the next refresh.
    await page.getByText('This couldn’t be refreshed.').waitFor({ state: 'detached', timeout: 20_000 });
    // Checked in the last test of the group, so it covers what the shared phone has collected in
    // all of them.
    expect(phone.errors).toEqual([]);
  });
});

test('a wallet without coins shows no error after a refresh', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await page.getByText('I don’t have a card').waitFor();
  await openCardWith(page, []);
  await page.getByText('No coins yet').waitFor();
  await page.getByRole('button', { name: 'Refresh' }).click();
  // The notice would appear at the end of the refresh.
  await page.getByRole('button', { name: 'Refresh', disabled: false }).waitFor();
  expect(await page.getByText('This couldn’t be refreshed.').count()).toBe(0);
  await phone.close();
});

test('a guest is led to set up a wallet', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await page.getByText('I don’t have a card').click();
  await page.getByText('Look around first').click();
  const alert = page.getByRole('alertdialog');
  // Pressing "Cancel" waits for the alert, so this also proves that it appeared. It must be gone
  // before the next step, or it would cover the page.
  const cancel = async () => {
    await alert.getByText('Cancel').click();
    await alert.waitFor({ state: 'hidden' });
  };
  await page.getByTestId('wallet_send_btn').click();
  await cancel();
  await openTab(page, 'Earn');
  await page.getByTestId('wallet_button_manage').click();
  await cancel();
  await page.getByTestId('wallet_history').click();
  await page.getByText('No payments yet').waitFor();
  await pressButton(page, 'Receive');
  await cancel();
  await goBack(page);
  await page.getByTestId('wallet_btn_activate').click();
  await page.getByText('Restore a wallet', { exact: true }).waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a total without its prices is unknown, not zero; dollars need no exchange rate', async () => {
  const { page, services } = await openPhone(inject('appUrl'));
  // Kept in a variable because `reset` ends every failure, and this one is then needed again
  // without the other.
  const noRates = { path: '/api', contains: 'getFiatExchangeRate', status: 500 };
  await services.fail(noRates);
  await services.fail({ path: '/api', contains: 'priceUsd', status: 500 });
  await restoreWallet(page);
  await page.getByText('Some things couldn’t be loaded').waitFor();
  expect(await shownTotal(page)).toBe('–');
  await services.reset();
  await services.fail(noRates);
  // Not "Try again", which disappears if a running refresh has loaded the prices.
  await page.getByRole('button', { name: 'Refresh' }).click();
  await vi.waitFor(async () => expect(await shownTotal(page)).toMatch(/^\$ [1-9]/), 15_000);
});

test('the tabs stay in view above a long list, and swiping its rows changes them', async () => {
  const { page, close } = await openPhone(inject('appUrl'));
  await page.getByText('I don’t have a card').waitFor();
  const [, ether] = COINS;
  const tokens = Array.from({ length: 40 }, (_, index) => ({
    ...ether,
    coinType: `3C:0x${String(index).padStart(40, '1')}`,
    name: `Token ${index}`,
  }));
  await openCardWith(page, tokens as SeededCoin[]);
  const chosen = (name: string) => page.getByRole('tab', { name, selected: true });
  await chosen('Crypto').waitFor();
  // Without `exact`, "Token 3" would also find "Token 30" and the others that begin like it.
  await page.getByText('Token 3', { exact: true }).waitFor();
  const swipe = async (y: number) => {
    await page.mouse.move(300, y);
    await page.mouse.down();
    // Slightly downwards, as a finger moves, but far more sideways: 150 pixels against 5.
    await page.mouse.move(150, y + 5, { steps: 8 });
    await page.mouse.up();
  };
  // Nothing was scrolled yet above the rows.
  await swipe(150);
  await page.waitForTimeout(300);
  expect(await chosen('Crypto').count()).toBe(1);
  // The wheel scrolls what is under the pointer, so it is moved over the rows first.
  await page.mouse.move(195, 600);
  await page.mouse.wheel(0, 1500);
  await expect.poll(async () => (await chosen('Crypto').boundingBox())?.y).toBeLessThan(100);
  /** The first coin below the middle of the screen. */
  const findRow = () =>
    page.getByText(/^Token \d+$/).evaluateAll(names => {
      const topOf = (name: Element) => name.getBoundingClientRect().top;
      const [first] = names.filter(name => topOf(name) > 400).sort((a, b) => topOf(a) - topOf(b));
      return first?.textContent ?? '';
    });
  await expect.poll(findRow).toMatch(/Token [12]\d$/);
  // Browsers report where the scrolling has ended a moment later.
  await page.waitForTimeout(500);
  // Remembered before the swipe, to compare the scroll position after coming back.
  const row = await findRow();
  await swipe(600);
  await chosen('Earn').waitFor();
  await picture(page, 'tab-next');
  // The coins are where they were.
  await page.getByRole('tab', { name: 'Crypto' }).last().click();
  await expect.poll(findRow).toBe(row);
  await picture(page, 'tab-back');
  await close();
});

test('on a narrow phone, a long amount doesn’t shorten its address', async () => {
  const { page, address, close } = await openFundedWallet('12345678.9');
  await page.setViewportSize({ width: 320, height: 568 });
  await page.getByTestId('wallet_prefix_Ethereum').click();
  const row = page.getByTestId(`address_${address}`);
  // The fraction is cut off, not rounded: 12345678.9 would otherwise become 12,345,679.
  await row.getByText('12,345,678 ETH').waitFor();
  // A text wider than its box is cut off at the edge, and its `scrollWidth` is then greater than
  // its `clientWidth`.
  expect(await row.getByText(/^0x/).evaluate(text => text.scrollWidth <= text.clientWidth)).toBe(true);
  await close();
});
