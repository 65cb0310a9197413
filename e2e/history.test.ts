/** Incoming and outgoing payments, in the software wallet and on a card. */
import { getAddress, HDNodeWallet } from 'ethers';
import type { Page } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { toAddressLines } from '@/ui/names/addressGroups';
import { askNodeOf, newAddress, openFundedWallet, payFromOutside } from './support/ethereum';
import { addCoins, addReceivedPayments, type ReceivedPayment } from './support/fullWallet';
import { closeBrowser, openPhone, pressButton, pressUntil, pullUntil } from './support/phone';
import { picture } from './support/picture';
import { fillForm, openForm } from './support/sendForm';
import { addSetUpCard } from './support/setUpCard';
import { confirmButton, touchSensor } from './support/softwareWallet';
import { changeDatabase } from './support/storage';

afterAll(closeBrowser);

/**
 * A locator searches anew each time it is used, so this also finds entries that are added after
 * the call.
 */
const entries = (page: Page) => page.getByTestId('history_item');

/**
 * Done when the first entry shows, so the wallet needs at least one payment that passes the
 * current filter.
 */
const openHistory = (page: Page) => pressUntil(page.getByTestId('wallet_history'), entries(page).first());

async function send(page: Page, recipient: string, amount: string): Promise<void> {
  await fillForm(page, CoinType.ETH, recipient, amount);
  await page.getByTestId('cmm_btn_next_step').last().click();
  await page.getByText('Confirm transaction').waitFor();
  await confirmButton(page).click();
  await touchSensor(page);
  await page.getByTestId('tx_send_done_btn').click();
}

/**
 * Needs the history to be open. The choice takes effect with the confirm button, not with the
 * press on the coin.
 */
async function showOnly(page: Page, coinType: CoinType): Promise<void> {
  await page.getByTestId('history_filter').click();
  await page.getByTestId(`history_filter_${coinType}`).click();
  await page.getByTestId('history_filter_confirm').click();
}

test('sent and received payments are listed, opened, and filtered by coin', async () => {
  const phone = await openFundedWallet('2', '125.5');
  const { page, address } = phone;
  // The balance repeats the amount of USDT the wallet was funded with, and the token shares its
  // address with ETH.
  const usdt = { coinType: CoinType.ETH_USDT, name: 'Tether USD', symbol: 'USDT', balance: '125.5', address };
  await changeDatabase(page, database => addCoins(database, [usdt]));
  const recipient = newAddress();
  await send(page, recipient, '0.25');
  await payFromOutside(phone, address, '0.75');

  await openHistory(page);
  const incoming = entries(page).getByText('+ 0.75 ETH');
  await pullUntil(page, incoming);

  // Outgoing amounts carry a real minus sign, not a hyphen. Typing a hyphen here would match
  // nothing.
  await entries(page).getByText('− 0.25 ETH').click();
  await page.getByText('Complete').waitFor();
  // The details show the address in groups. Playwright folds whitespace when it looks for text, so
  // groups joined by spaces are found even where the page breaks the line.
  await page.getByText(toAddressLines(recipient.toLowerCase()).join(' ')).waitFor();
  await pressButton(page, 'Back');

  await showOnly(page, CoinType.ETH_USDT);
  // The ETH payment has to leave the page before anything else is checked, as proof that the
  // filter has taken effect.
  await incoming.waitFor({ state: 'detached' });
  await pressButton(page, 'Back');
  // The history is left and opened again without touching the filter. The single USDT entry shows
  // that the choice was kept, because the ETH payments would otherwise be listed too. The count
  // comes after the wait, since count itself doesn't wait.
  await openHistory(page);
  await entries(page).getByText('+ 125.5 USDT').waitFor();
  expect(await entries(page).count()).toBe(1);

  // Payments that arrived while the history was closed are there as soon as it opens.
  await payFromOutside(phone, address, '0.125');
  await page.getByTestId('history_filter').click();
  await page.getByTestId('history_filter_all').click();
  await page.getByTestId('history_filter_confirm').click();
  // And those that arrived while another one was looked at, when the list is seen again.
  await entries(page).getByText('+ 0.125 ETH').click();
  await page.getByText('Complete').waitFor();
  await payFromOutside(phone, address, '0.0625');
  await pressButton(page, 'Back');
  // Nothing is pulled or pressed after going back, so the list has to fetch this payment on its
  // own.
  await entries(page).getByText('+ 0.0625 ETH').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('whoever copies the address of a stranger that looks like a friend’s is warned, there and until the money goes', async () => {
  const phone = await openFundedWallet('2');
  const { page, address, context } = phone;
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  // A whole wallet and not just an address, because the stranger has to sign the small payment
  // that is made further down.
  const thief = HDNodeWallet.createRandom();
  const copy = thief.address;
  // Takes the first four characters, 0x included, and the last four from the stranger, with 34
  // others between them. The mix is put in lower case first because getAddress refuses mixed case
  // with a wrong checksum; it then returns the address with the right one.
  const friend = getAddress((copy.slice(0, 4) + newAddress().slice(4, -4) + copy.slice(-4)).toLowerCase());
  const inGroups = (whole: string) => toAddressLines(whole).join(' ');
  // The text names the friend, not the stranger. The same locator serves the history, the form and
  // the confirmation.
  const warning = page.getByText(`This only looks like an address you know: ${inGroups(friend)}.`);
  // The friend is paid before the stranger's payment comes in, which makes that address a known
  // one to compare with.
  await send(page, friend, '0.25');
  await payFromOutside(phone, address, '0.00001', undefined, thief);

  await openHistory(page);
  const dust = entries(page).getByText('+ 0.00001 ETH');
  await pullUntil(page, dust);
  await entries(page).getByText('− 0.25 ETH').click();
  // Waiting for the address makes sure the details are open. Without it, a count of zero would
  // prove nothing, as the warning might just not be there yet.
  await page.getByText(inGroups(friend)).waitFor();
  expect(await warning.count()).toBe(0);
  await pressButton(page, 'Back');
  await dust.click();
  await warning.waitFor();
  await picture(page, 'history-twin', true);
  await page.getByText(inGroups(copy)).waitFor();
  // A long press copies it on phones, and does nothing in a browser.
  await page.evaluate(text => navigator.clipboard.writeText(text), copy);
  await pressButton(page, 'Back');
  await pressButton(page, 'Back');

  await openForm(page, CoinType.ETH);
  await pressButton(page, 'Paste');
  await warning.waitFor();
  await picture(page, 'recipient-twin', true);
  await page.getByTestId('amount_text_input').last().fill('0.5');
  await page.getByTestId('cmm_btn_next_step').last().click();
  await confirmButton(page).waitFor();
  // The form stays in the page beneath the confirmation, and each shows the warning, which makes
  // two. The count is polled because the second may appear a moment after the button.
  await expect.poll(() => warning.count()).toBe(2);
  await picture(page, 'recipient-twin-confirmation', true);
  // It doesn’t stop whoever has compared it.
  await confirmButton(page).click({ trial: true });
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('payments that newer ones have pushed off the first page come all the same, also after a refused answer', async () => {
  const phone = await openFundedWallet('2');
  const { page, address, services } = phone;
  const optimism = { coinType: CoinType.OETH, name: 'Optimism', symbol: 'ETH', balance: '1', address };
  await changeDatabase(page, database => addCoins(database, [optimism]));
  const pay = async (ether: string) => {
    // Otherwise, some would have the same time.
    await askNodeOf(10, phone, 'evm_increaseTime', 1);
    await payFromOutside(phone, address, ether, { chain: 'OETH', chainId: 10 });
  };
  await pay('0.5');
  // Opened once while there is a single payment, so that the history has already been loaded when
  // the fourteen newer ones arrive.
  await openHistory(page);
  await pressButton(page, 'Back');
  // The amounts run from 0.015 to 0.095 and then from 0.0105 to 0.0145. No two are alike, so an
  // entry can be told by its amount.
  for (let index = 1; index <= 14; index += 1) await pay(`0.0${index}5`);
  const refusals = [{ field: 'getWallets', coin: 'OETH', message: 'node down' }];
  // Refuses only the requests that contain this text. Other answers still come, which is why part
  // of the list shows next to the error.
  await services.fail({ path: '/api', contains: '"from":8', refusals });
  await openHistory(page);
  await page.getByText('This couldn’t be loaded').waitFor();
  expect(await entries(page).count()).toBe(11);
  await services.reset();
  // This is the oldest of the fourteen. It has to appear without another press once the refusals
  // end, and brings the list from 11 entries to all 15 with the others that were held back.
  await entries(page).getByText('+ 0.015 ETH').waitFor();
  expect(await entries(page).count()).toBe(15);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

/** One payment per minute; every tenth of them in USDT. */
const yearsOf = (address: string, amount: number): ReceivedPayment[] =>
  Array.from({ length: amount }, (_, index) => {
    // The remainder is zero, and so false, for the tenth, twentieth and so on: index 9 gives 10
    // USDT, index 8 gives 9 ETH. Of 20,000 payments, 2,000 are in USDT.
    const [coinType, symbol] = (index + 1) % 10 ? [CoinType.ETH, 'ETH'] : [CoinType.ETH_USDT, 'USDT'];
    // Amount and age are the same number, so a list with the newest first counts 1, 2, 3 and an
    // amount tells how far down it is.
    return { coinType, symbol, address, amount: index + 1, minutesAgo: index + 1 };
  });

test('a card’s history of twenty thousand payments in three hundred coins opens, scrolls and narrows without a wait', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  const { address } = await addSetUpCard(page, [
    { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH' },
    { coinType: CoinType.ETH_USDT, name: 'Tether USD', symbol: 'USDT' },
    ...Array.from({ length: 298 }, (_, index) => ({
      coinType: `${CoinType.ETH_PREFIX}0x${index.toString(16).padStart(40, '0')}`,
      name: `Token ${index}`,
      symbol: `T${index}`,
    })),
  ]);
  await changeDatabase(page, database => addReceivedPayments(database, yearsOf(address, 20_000)));
  await openHistory(page);
  await entries(page).getByText('+ 1 ETH').waitFor();
  // The wheel scrolls whatever is under the pointer, so it has to be over the list first.
  await page.mouse.move(195, 500);
  // Reads the number after the plus sign of the last entry in the page: "+ 150 ETH" gives 150.
  // Text without a plus gives NaN, which is not greater than anything, so the poll goes on.
  const lastShown = async () =>
    Number.parseInt((await entries(page).last().innerText()).split(/\+\s/)[1] ?? '', 10);
  // Each round scrolls 1500 pixels further before it reads, so the polling itself moves the list.
  await expect.poll(() => page.mouse.wheel(0, 1500).then(lastShown), { interval: 50 }).toBeGreaterThan(150);

  await page.getByTestId('history_filter').click();
  await page.getByTestId(`history_filter_${CoinType.ETH_USDT}`).click();
  // Measured inside the page, so that the time for messages between the test and the browser isn't
  // counted.
  const waited = await page.evaluate(async () => {
    const find = (testId: string) => [...document.querySelectorAll<HTMLElement>(`[data-testid=${testId}]`)];
    const start = performance.now();
    find('history_filter_confirm')[0]?.click();
    // Ends when no entry in the page is in ETH. An empty list would end it too, which is why the
    // newest USDT payment is awaited afterwards.
    while (find('history_item').some(item => /\sETH/.test(item.textContent ?? ''))) {
      // Gives the page a frame to draw in between checks. A loop without a pause would keep the
      // list from ever changing.
      await new Promise(requestAnimationFrame);
    }
    return performance.now() - start;
  });
  // Takes a tenth of a second on an idle machine.
  expect(waited).toBeLessThan(1000);
  await entries(page).getByText('+ 10 USDT').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});
