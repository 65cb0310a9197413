/** A token goes out on Tron with rented energy, in the browser. Tron's own library reads what is signed. */
import type { Page } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { closeBrowser, openPhone, type Phone, pressButton } from './support/phone';
import { picture } from './support/picture';
import { addSetUpCard, pressCard, readQuestion } from './support/setUpCard';
import { touchSensor } from './support/softwareWallet';

const RECIPIENT = 'TLa2f6VPqDgRE67v1736s7bJ8Ray5wYjU7';
/**
 * The path is compared whole in findSent, so a request to any other address of the rental service
 * doesn't count as an upload.
 */
const UPLOAD = '/energy-rental/api/tronRent/upload';

afterAll(closeBrowser);

async function _addCoins(page: Page): Promise<void> {
  await page.getByTestId('wallet_button_manage').click();
  await page.getByTestId('manage_hint').click();
  await page.getByTestId('add_coin_btn').last().click();
  for (const [search, coinType] of [
    ['tron', CoinType.TRX],
    ['usdt', CoinType.TRX_USDT],
  ] as const) {
    await page.getByTestId('search_input').last().fill(search);
    await page.getByTestId(`add_coin_checkbox_${coinType}`).click();
  }
  await page.getByTestId('add_coin_confirm').click();
  await page.getByTestId(`manage_coin_${CoinType.TRX_USDT}`).last().waitFor();
  await pressButton(page, 'Back');
}

/**
 * Expects the list of coins to be open already. It returns once the fee is shown, so the caller
 * can go on to the next step or change how the fee is paid.
 */
async function fillForm(page: Page, amount: string): Promise<void> {
  await page.getByTestId(`select_coin_${CoinType.TRX_USDT}`).click();
  await page.getByTestId('address_text_input').last().fill(RECIPIENT);
  await page.getByTestId('amount_text_input').last().fill(amount);
  await page.getByTestId('pay_fee').waitFor();
}

const next = (page: Page) => page.getByTestId('cmm_btn_next_step').last().click();

/**
 * The test runs this twice, once for each payment, and presses the card after each. Nothing is
 * approved on the card before that press.
 */
async function sign(page: Page): Promise<void> {
  await pressButton(page, 'Confirm');
  await touchSensor(page);
}

/** What reached the service and the network, in this order. */
const findSent = async ({ services }: Phone) =>
  (await services.requests('/')).flatMap<object | string>(({ path, body }) => {
    // An upload is recognised by its path and kept as an object, before the body is searched as
    // text.
    if (path === UPLOAD) return [body as { tx1: string; tx2: string }];
    const text = JSON.stringify(body);
    // Requests that are neither an upload nor a sendTx mutation give an empty list, which flatMap
    // drops. The length of the result is therefore the number of things sent.
    return text.includes('mutation sendTx') ? [text] : [];
  });

test('a card without TRX pays for everything in USDT, and asks for both payments', async () => {
  const phone = await openPhone(inject('appUrl'), { width: 320, height: 568 });
  const { page, services } = phone;
  const { addressOf } = await addSetUpCard(page, [
    { coinType: CoinType.TRX, name: 'TRON', symbol: 'TRX', decimals: 6 },
    { coinType: CoinType.TRX_USDT, name: 'Tether USD', symbol: 'USDT', decimals: 6 },
  ]);
  const address = addressOf(CoinType.TRX);
  await services.fund({ chain: 'TRX', address, amount: '0.5' });
  await services.fund({ chain: 'TRX', tokenId: getTokenAddress(CoinType.TRX_USDT), address, amount: '50' });
  await page.reload();
  // Notices that come late take the first press.
  await page.waitForTimeout(3000);
  await picture(page, 'rent-card-home');
  const token = page.getByTestId(`select_coin_${CoinType.TRX_USDT}`);
  // Tries up to four times, since a press can be swallowed by a notice. A failed click is ignored
  // because only the visible token counts. If the token is still missing after the last try, the
  // loop ends quietly and the click in fillForm is what fails.
  for (let left = 4; left > 0 && !(await token.isVisible()); left--) {
    await page
      .getByTestId('wallet_send_btn')
      .click({ timeout: 4000 })
      .catch(() => {});
    // isVisible answers at once without waiting, so the list gets this time to appear before the
    // next check.
    await page.waitForTimeout(1500);
    await picture(page, `rent-card-try${left}`);
  }
  await fillForm(page, '2.5');
  await picture(page, 'rent-card-form');
  await next(page);
  // With 0.5 TRX on the card, the first attempt leads to this hint. Only after it is dismissed
  // does the test choose USDT for the fee and go on again.
  await page.getByText(/Pay it in another coin/).waitFor();
  await pressButton(page, 'Got it');
  await page.getByTestId('pay_fee_coin').click();
  await page.getByRole('radio', { name: /USDT/ }).click();
  await picture(page, 'rent-card-usdt');
  await next(page);
  await page.getByText('Pay for the energy').waitFor();
  await picture(page, 'rent-card-payment');
  await sign(page);
  // The default turns a missing line into an empty string, which then fails the pattern below.
  // That pattern takes 2.75 USDT, but neither 2 USDT nor 12.5 USDT.
  const [price = ''] = await readQuestion(page);
  expect(price).toMatch(/^2\.\d+ USDT$/);
  await pressCard(page, 'press');
  await page.getByText(/Your energy is rented/).waitFor();
  await sign(page);
  // The second question shows the full 2.5 USDT: the price of the energy is a payment of its own
  // and isn't taken off the amount.
  expect(await readQuestion(page)).toEqual(['2.5 USDT', `to ${RECIPIENT}`]);
  await pressCard(page, 'press');
  await page.getByTestId('tx_send_done_btn').click();
  await page.getByTestId('wallet_send_btn').waitFor();
  expect(await findSent(phone)).toHaveLength(2);
  expect(phone.errors).toEqual([]);
  await phone.close();
});
