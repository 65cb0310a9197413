/** Buying coins with money, up to the vendor's page. */
import type { Page } from 'playwright-core';
import { knownPhrase } from 'simulators/card/prepared';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { openManager } from './support/manageCoins';
import {
  awaitedLater,
  closeBrowser,
  goBack,
  openPhone,
  pressAgain,
  pressButton,
  pressUntil,
  putAway,
  takeUp,
} from './support/phone';
import { picture } from './support/picture';
import { addSetUpCard, pressCard, readQuestion } from './support/setUpCard';
import { confirmButton, restoreWallet, touchSensor } from './support/softwareWallet';

// Only the browser is shared. Each test opens a phone of its own and closes it, so no faults or
// coins are carried over in the wallet.
afterAll(closeBrowser);

/**
 * Presses "Buy" until the form with its choice of currency is there. The first test presses it
 * just once instead, because there the form is meant to fail at first.
 */
const openPurchase = (page: Page) =>
  pressUntil(
    page.getByText('Buy', { exact: true }).first(),
    page.getByTestId('exchange_select_coin_btn_from'),
  );

test('an offer is chosen, and its vendor learns the amount as it was typed and the address', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services, context } = phone;
  await restoreWallet(page, knownPhrase);
  // Whoever buys it wants to see it again.
  const bitcoin = page.getByTestId('wallet_prefix_Bitcoin Taproot');
  await openManager(page);
  await pressButton(page, 'Hide Bitcoin Taproot');
  await goBack(page);
  // The coin must really be gone from the list, or its return after the order, further down, would
  // prove nothing.
  await bitcoin.waitFor({ state: 'detached' });
  // It asks for its lists again by itself.
  await services.fail({ path: '/purchase/lists', status: 503, times: 1 });
  await page.getByText('Buy', { exact: true }).first().click();
  await page.getByText('This couldn’t be loaded').waitFor();
  await picture(page, 'buy-failed');
  await services.fail({ path: '/purchase', delay: 2000 });
  await page.getByTestId('exchange_select_coin_btn_from').waitFor();
  await services.reset();
  await picture(page, 'buy-empty');
  const amount = page.getByTestId('amount_text_input').last();
  // Too little for any offer: the form answers with the minimum instead.
  await amount.fill('5');
  await page.getByText(/The minimum is/).waitFor();
  await picture(page, 'buy-little');

  // "150." is no other amount. And the next answer takes longer than the pause between two questions.
  await services.fail({ path: '/purchase/quotes', status: 503, times: 1 });
  // The first question fails, the following ones take 12 seconds. The dot is typed while such an
  // answer is awaited, and the offer still has to arrive, as "150." and "150" are the same amount.
  await services.fail({ path: '/purchase/quotes', delay: 12_000 });
  await amount.fill('150');
  await page.getByText('The offers couldn’t be loaded.').waitFor();
  await amount.press('.');
  await page.getByTestId('exchange_btn_BANXA').waitFor();
  await services.reset();

  await amount.fill('');
  // Typed key by key, as a person would, so that the field can judge each character. The third
  // decimal is dropped and not rounded: "150.505" becomes "150.50".
  await amount.pressSequentially('150.505', { delay: 20 });
  expect(await amount.inputValue()).toBe('150.50');
  await page.getByTestId('exchange_btn_BANXA').waitFor();
  await picture(page, 'buy-offers');
  await page.getByTestId('exchange_select_coin_btn_from').click();
  await page.getByTestId('select_coin_item_EUR').waitFor();
  await picture(page, 'buy-currencies');
  await page.getByTestId('select_coin_item_EUR').click();
  // The sum in euros shows that the offers now belong to the new currency. `\s` also matches the
  // no-break spaces that may stand in an amount.
  await page
    .getByText(/≈\s.*\sEUR/)
    .first()
    .waitFor();
  // Offers run out while the application is away.
  const countQuestions = async () => (await services.requests('/purchase/quotes')).length;
  // Puts the application in the background and fetches it back at once. On the list of offers this
  // must lead to exactly one new question, on the order's page to none.
  const comeBack = () => putAway(page).then(() => takeUp(page));
  const asked = await countQuestions();
  await comeBack();
  await expect.poll(countQuestions).toBe(asked + 1);
  await page.getByTestId('exchange_btn_MOONPAY').click();
  await page.getByTestId('fiat_payment_pay_amount').waitFor();
  await comeBack();
  // Gives a wrong question a second to be sent. The count is still `asked + 1`, so the order keeps
  // the offer that was chosen.
  await page.waitForTimeout(1000);
  expect(await countQuestions()).toBe(asked + 1);
  // The amount keeps its last zero, and a no-break space holds it together with the currency.
  expect(await page.getByTestId('fiat_payment_pay_amount').innerText()).toBe('150.50\u00a0EUR');
  await picture(page, 'buy-order');

  // Without encryption, anybody on the way could change the page, so it isn't opened.
  const insecure = { data: { checkoutUrl: 'http://checkout.test/?order=1' } };
  // This one is encrypted, but its host isn't the vendor's. It's refused too, with other words
  // than an order that failed.
  const foreign = { data: { checkoutUrl: 'https://moonpay-checkout.example/?order=1' } };
  const checkOut = page.getByTestId('fiat_payment_checkout_btn');
  // Each answer is used once, by the press that follows it, so after the loop no fault is left and
  // the last press gets a proper order. The message has to be closed each time before the button
  // can be reached again.
  for (const [answer, words] of [
    [{ status: 400 }, 'Your order wasn’t placed'],
    [{ status: 200, body: insecure }, 'Your order wasn’t placed'],
    [{ status: 200, body: foreign }, 'The payment page won’t open'],
  ] as const) {
    await services.fail({ path: '/purchase/orders', ...answer, times: 1 });
    await pressAgain(checkOut);
    await page.getByText(words).waitFor();
    await picture(page, `buy-refused-${answer.status}`);
    await pressButton(page, 'Got it');
  }
  // The wait for the new page begins before the press. If it began after, the page could already
  // be open and its event missed.
  const opened = awaitedLater(context.waitForEvent('page'));
  await pressAgain(checkOut);
  expect((await opened).url()).toMatch(/checkout.*order=/);
  await page.getByRole('tab', { name: 'Earn' }).waitFor();
  // Placing the order has brought the hidden coin back to the wallet's list.
  await bitcoin.waitFor();
  // The refused orders were recorded as well, so only the last one is that of the opened page.
  const body = (await services.requests('/purchase/orders')).at(-1)?.body as {
    params: Record<string, string>;
  };
  expect(body.params).toMatchObject({ fiat_amount: '150.50', fiat_currency: 'EUR', quote_id: '' });
  // The exact address isn't pinned down, only its shape: at least 26 letters or digits, with no
  // scheme or other addition around them.
  expect(body.params.wallet_address).toMatch(/^\w{26,}$/);
  // The refusals were shown to the user and must not have left errors in the page besides.
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a token that the wallet doesn’t have yet is added on the way, and can then be bought', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await restoreWallet(page, knownPhrase);
  // A locator looks for its element anew at each use, so this one still fits after the form has
  // closed and been opened again.
  const coin = page.getByTestId('exchange_select_coin_btn_to');
  await openPurchase(page);
  await coin.click();
  await page.getByPlaceholder('Name or symbol').fill('usdc');
  await picture(page, 'buy-unknown');
  // The search finds no such token in the wallet, and the hint leads to the list from which coins
  // are added.
  await page.getByTestId('token_hint').getByText('Some aren’t sold').click();
  await page.getByTestId('search_input').last().fill('usdc');
  await page.getByTestId(`add_coin_checkbox_${CoinType.ETH_USDC}`).click();
  await page.getByTestId('add_coin_confirm').click();
  // The form began without it, so it has closed.
  await page.getByTestId('add_coin_confirm').waitFor({ state: 'detached' });
  await openPurchase(page);
  await coin.click();
  await page.getByTestId(`select_coin_${CoinType.ETH_USDC}`).click();
  // The button names the token that was chosen, so it can be bought now.
  await coin.getByText('USDC').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('buying a token of the XRP Ledger sets its trust line first', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services, context } = phone;
  const { addressOf } = await addSetUpCard(page, [
    { coinType: CoinType.XRP, name: 'XRP', symbol: 'XRP', decimals: 6 },
    { coinType: CoinType.XRP_RLUSD, name: 'Ripple USD', symbol: 'RLUSD', decimals: 6 },
  ]);
  // An account on the XRP Ledger exists only once it has been funded, and a trust line raises the
  // reserve that it must hold. Without this payment the line couldn't be set.
  await services.fund({ chain: 'XRP', address: addressOf(CoinType.XRP), amount: '50' });
  await page.reload();
  await openPurchase(page);
  await page.getByTestId('exchange_select_coin_btn_to').click();
  await page.getByTestId(`select_coin_${CoinType.XRP_RLUSD}`).click();
  await page.getByTestId('amount_text_input').last().fill('150');
  await page.getByTestId('exchange_btn_BANXA').click();
  const checkOut = page.getByTestId('fiat_payment_checkout_btn');
  // The first press doesn't order anything. It leads to the trust line, which the card has to
  // sign.
  await checkOut.click();
  await pressButton(page, 'Add trust line');
  await confirmButton(page).click();
  await touchSensor(page);
  // The card's first line says what is being signed: the permission to hold the token, not a
  // payment.
  expect((await readQuestion(page))[0]).toBe('Hold RLUSD');
  await pressCard(page, 'press');
  await page.getByTestId('tx_send_done_btn').click();
  // No order may have been sent by now. If one were placed before the line exists, the vendor's
  // payout couldn't be delivered.
  expect(await services.requests('/purchase/orders')).toEqual([]);
  const opened = awaitedLater(context.waitForEvent('page'));
  // The same button, with the trust line in place, now opens the vendor's page.
  await checkOut.click();
  expect((await opened).url()).toMatch(/checkout.*order=/);
  expect(phone.errors).toEqual([]);
  await phone.close();
});
