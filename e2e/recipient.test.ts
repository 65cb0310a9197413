/** What is known of a recipient is seen before money goes there, also on small phones. */
import type { Locator, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { type FundedPhone, newAddress, openFundedWallet, USDT } from './support/ethereum';
import { addCoins } from './support/fullWallet';
import { closeBrowser, goBack, openPhone, pressButton, pressUntil } from './support/phone';
import { picture } from './support/picture';
import { fillForm } from './support/sendForm';
import { addSetUpCard } from './support/setUpCard';
import { confirmButton } from './support/softwareWallet';
import { changeDatabase } from './support/storage';

/**
 * A contract to which a token can be sent, with a warning. The contract of USDT, used below, is
 * refused for its own token.
 */
const CONTRACT = '0x1111111111111111111111111111111111110721';
const SMALLEST = { width: 320, height: 568 };

/**
 * The first four tests share this phone and run in order. The second goes on with the form that
 * the first has left open, while the third and fourth reload the page to begin with an empty one.
 */
let phone: FundedPhone;
beforeAll(async () => {
  phone = await openFundedWallet('2', '500');
});
afterAll(closeBrowser);

const to = (page: Page) => page.getByTestId('address_text_input').last();
const next = (page: Page) => page.getByTestId('cmm_btn_next_step').last();
/**
 * Runs in the browser and is true only if the element's full height lies within the window. An
 * element that is cut off by a single pixel at the top or the bottom isn't in sight.
 */
const isInSight = (element: Locator) =>
  element.evaluate(it => {
    const { top, bottom } = it.getBoundingClientRect();
    return top >= 0 && bottom <= innerHeight;
  });

test('a warning about the recipient is passed before "Next", and stands on the confirmation again', async () => {
  const { page, address } = phone;
  const size = page.viewportSize();
  const usdt = { coinType: CoinType.ETH_USDT, name: 'Tether USD', symbol: 'USDT', decimals: 6 };
  // Writes the token with its balance straight into the wallet's database, which spares the steps
  // of adding it.
  await changeDatabase(page, database => addCoins(database, [{ ...usdt, balance: '500', address }]));
  await page.getByTestId('wallet_send_btn').waitFor();
  // On a window this small the form doesn't fit, which is what the test needs: the warning is in
  // sight while "Next" is still below the edge, so whoever scrolls to the button has passed the
  // warning.
  await page.setViewportSize(SMALLEST);
  await fillForm(page, CoinType.ETH_USDT, CONTRACT, '10');
  const warning = page.getByText('This address is a smart contract.');
  await expect.poll(() => isInSight(warning)).toBe(true);
  expect(await isInSight(next(page))).toBe(false);
  await picture(page, 'recipient-contract');

  // Tokens sent to their own contract would be lost, so this isn't a warning that one can pass:
  // "Next" is locked.
  await to(page).fill(USDT);
  await page.getByText('This address belongs to nobody.').waitFor();
  expect(await next(page).isDisabled()).toBe(true);
  await picture(page, 'recipient-nobody');

  await to(page).fill(CONTRACT);
  await next(page).click();
  await confirmButton(page).waitFor();
  // Two, because the form stays in the page beneath the confirmation: one warning belongs to each.
  await expect.poll(() => warning.count()).toBe(2);
  await picture(page, 'recipient-confirmation');
  await pressButton(page, 'Cancel');
  // The next tests use the same page and get its former size back.
  if (size) await page.setViewportSize(size);
});

// Needs the form for USDT on Ethereum that the test above has left open.
test('a scanned code for another coin is warned of below “To”, and on the confirmation', async () => {
  const { page } = phone;
  await to(page).clear();
  await pressButton(page, 'Scan');
  const polygonUsdt = '0xc2132D05D31c914a87C6611C10748AEb04B58e8F';
  // The code names chain 137, which is Polygon, and a transfer of 1e7 units, which is 10 USDT at 6
  // decimals. The recipient is the one in `address=`; what follows "ethereum:" is only the token's
  // contract. The form is for the same dollar on another network, hence the warning.
  await page
    .getByTestId('scan_text')
    .fill(`ethereum:${polygonUsdt}@137/transfer?address=${newAddress()}&uint256=1e7`);
  await pressButton(page, 'Use this');
  const warning = page.getByText('Only send USDT0 to this address, over the Polygon network.');
  await warning.waitFor();
  await next(page).click();
  await confirmButton(page).waitFor();
  await expect.poll(() => warning.count()).toBe(2);
  await pressButton(page, 'Cancel');
});

test('a contract that refuses Ether is named as the reason', async () => {
  const { page } = phone;
  await page.reload();
  // For its own token this address was refused in the form. With Ether the form lets it pass, and
  // the reason is given after "Next", since the contract takes no plain payments.
  await fillForm(page, CoinType.ETH, USDT, '0.1');
  await next(page).click();
  await page.getByText('This address doesn’t accept ETH').waitFor();
  await pressButton(page, 'Got it');
});

test('another address for a swap is judged like any recipient, and goes with its coin', async () => {
  const { page } = phone;
  await page.reload();
  await pressUntil(page.getByText('Swap', { exact: true }).first(), page.getByTestId('swap_button'));
  await page.getByTestId('swap_coin_get').click();
  await page.getByPlaceholder('Name or symbol').fill('usdt');
  await page.getByTestId(`select_coin_${CoinType.ETH_USDT}`).click();
  await page.getByTestId('swap_other_address').click();
  // The code is for 1e18 units of Polygon's own coin, while the swap pays out USDT on Ethereum.
  // The warning is the same kind as in the send form.
  await to(page).fill(`ethereum:${newAddress()}@137?value=1e18`);
  await page.getByText('Only send POL to this address, over the Polygon network.').waitFor();
  await to(page).fill(CONTRACT);
  const warning = page.getByText('This address is a smart contract.');
  await warning.waitFor();
  await picture(page, 'recipient-swap', true);
  await page.getByTestId('swap_address_apply').click();
  // The form shows the address shortened, so its first eight characters, "0x111111", have to do.
  const typed = page.getByTestId('swap_get_address').filter({ hasText: CONTRACT.slice(0, 8) });
  await typed.waitFor();
  await page.getByTestId('amount_text_input').last().fill('0.1');
  // The button carries this word once the swap can be ordered; pressing it earlier would not open
  // the order.
  await page.getByTestId('swap_button').getByText('Swap', { exact: true }).waitFor();
  await page.getByTestId('swap_button').click();
  await page.getByTestId('swap_confirm').waitFor();
  // The form beneath holds the warning too, so the last one is taken, that of the order.
  await warning.last().waitFor();
  await picture(page, 'recipient-order', true);

  await goBack(page);
  // Turning the swap makes Ether the coin that is received, and an address typed for USDT no
  // longer belongs to it.
  await page.getByTestId('swap_turn').click();
  await typed.waitFor({ state: 'detached' });
  await page.getByTestId('swap_turn').click();
  // Waits until the second turn is complete. Only then does a count of zero show that the old
  // address hasn't come back together with its coin.
  await page.getByTestId('swap_coin_get').filter({ hasText: 'USDT' }).waitFor();
  expect(await typed.count()).toBe(0);
  expect(phone.errors).toEqual([]);
});

// The notice has to stand in two places, on the page for receiving and on the order, where it's
// seen before the vendor's page is opened.
test('before coins are bought for an erased card, the order says so', async () => {
  const other = await openPhone(inject('appUrl'));
  const { page } = other;
  await addSetUpCard(page, [{ coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH', decimals: 18 }]);
  // Marks the card as one with which the phone has lost its pairing, without erasing the simulated
  // card itself.
  await changeDatabase(page, database => database.run('UPDATE Card SET lostPairing = 1'));
  await pressButton(page, 'Not now');
  const notice = page.getByText(/which this phone can’t use right now/);
  await page.getByText('Receive', { exact: true }).first().click();
  await page.getByTestId(`select_coin_${CoinType.ETH}`).click();
  await notice.waitFor();
  await picture(page, 'recipient-lost-receive', true);
  await page.reload();
  // The question about the card comes again after a reload and covers the page until it's put off.
  await pressButton(page, 'Not now');
  await pressUntil(
    page.getByText('Buy', { exact: true }).first(),
    page.getByTestId('exchange_select_coin_btn_from'),
  );
  await page.getByTestId('amount_text_input').last().fill('150');
  await page.getByTestId('exchange_btn_MOONPAY').click();
  await notice.waitFor();
  await picture(page, 'recipient-lost-order', true);
  await other.close();
});
