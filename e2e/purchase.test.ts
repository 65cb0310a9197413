/** Coins are ordered for money, in the browser, up to the vendor's page. */
import type { Page } from 'playwright-core';
import { knownPhrase } from 'simulators/card/prepared';
import { afterAll, expect, inject, test } from 'vitest';
import { closeBrowser, openPhone, pressButton } from './support/phone';
import { picture } from './support/picture';
import { restoreWallet } from './support/softwareWallet';

afterAll(closeBrowser);

const openPurchase = async (page: Page) => {
  await page.getByText('Buy', { exact: true }).first().click();
  await page.getByTestId('exchange_select_coin_btn_from').waitFor();
};

test('an offer is chosen, and its vendor learns the amount as it was typed and the address', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services, context } = phone;
  await restoreWallet(page, knownPhrase);
  await services.fail({ path: '/purchase', delay: 2000 });
  await openPurchase(page);
  await services.reset();
  await picture(page, 'buy-empty');
  const amount = page.getByTestId('amount_text_input').last();
  await amount.fill('5');
  await page.getByText(/The smallest amount is/).waitFor();
  await picture(page, 'buy-little');

  await amount.fill('');
  await amount.pressSequentially('150.505', { delay: 20 });
  expect(await amount.inputValue()).toBe('150.50');
  await page.getByTestId('exchange_btn_BANXA').waitFor();
  await picture(page, 'buy-offers');
  await page.getByTestId('exchange_select_coin_btn_from').click();
  await page.getByTestId('select_coin_item_EUR').waitFor();
  await picture(page, 'buy-currencies');
  await page.getByTestId('select_coin_item_EUR').click();
  await page
    .getByText(/≈ .* EUR/)
    .first()
    .waitFor();
  await page.getByTestId('exchange_btn_MOONPAY').click();
  await page.getByTestId('fiat_payment_pay_amount').waitFor();
  expect(await page.getByTestId('fiat_payment_pay_amount').innerText()).toBe('150.50 EUR');
  await picture(page, 'buy-order');

  // The quote has run out: nobody is sent anywhere.
  await services.fail({ path: '/purchase/orders', status: 400, times: 1 });
  await page.getByTestId('fiat_payment_checkout_btn').click();
  await page.getByText('There is no order').waitFor();
  await picture(page, 'buy-refused');
  await pressButton(page, 'Got it');
  await page.waitForTimeout(500);
  const opened = context.waitForEvent('page');
  await page.getByTestId('fiat_payment_checkout_btn').click();
  expect((await opened).url()).toMatch(/checkout.*order=/);
  await page.getByRole('tab', { name: 'Earn' }).waitFor();
  const body = (await services.requests('/purchase/orders')).at(-1)?.body as {
    params: Record<string, string>;
  };
  expect(body.params).toMatchObject({ fiat_amount: '150.50', fiat_currency: 'EUR', quote_id: '' });
  expect(body.params.wallet_address).toMatch(/^\w{26,}$/);
  expect(phone.errors).toEqual([]);
  await phone.close();
});
