/** Bank transfers that arrive as coins, and coins that are paid out to a bank account, with a card. */
import { writeFileSync } from 'node:fs';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { usdtOf } from './support/ethereum';
import {
  closeBrowser,
  openPhone,
  openTab,
  type Phone,
  pressAgain,
  pressButton,
  pressInSheet,
  pullUntil,
  shownText,
} from './support/phone';
import { picture } from './support/picture';
import { addSetUpCard, pressCard, readQuestion } from './support/setUpCard';
import { confirmButton, touchSensor } from './support/softwareWallet';
import { readLocalStorage } from './support/storage';

/**
 * When set, this is the folder that also gets the console output. When it is unset, the final
 * picture and the console file are skipped.
 */
const { PICTURES } = process.env;

/**
 * One phone and one card serve all three tests, which must run in this order. The first signs the
 * customer up, the second opens an account that receives USDT, and the third pays out 100 of those
 * coins. None of them can run alone.
 */
let phone: Phone;
let address: string;

beforeAll(async () => {
  phone = await openPhone(inject('appUrl'));
  // Both coins are needed later. USDT is what the bank transfers turn into, and ether pays the
  // network fee when the card sends USDT.
  const card = await addSetUpCard(phone.page, [
    { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH', decimals: 18 },
    { coinType: CoinType.ETH_USDT, name: 'Tether USD', symbol: 'USDT', decimals: 6 },
  ]);
  address = card.address;
  await phone.services.fund({ chain: 'ETH', address, amount: '1' });
  // Bank transfers are only offered once the backend has switched them on.
  await phone.page.waitForFunction(() =>
    localStorage.getItem('sync:persist:remoteConfig')?.includes('features_on_after_app_review'),
  );
  // The service accepts no new customers after that month.
  await phone.page.clock.install({ time: new Date('2026-05-20T10:00:00Z') });
  // The app starts anew under the installed clock, so nothing it read under the real date stays in
  // memory. The switched-on features are already in local storage by now and survive the reload.
  await phone.page.reload();
});
afterAll(async () => {
  // The picture and the console lines are taken before the phone is closed, because there is no
  // page left to photograph afterwards.
  if (PICTURES) {
    await picture(phone.page, 'last');
    writeFileSync(`${PICTURES}/console.txt`, phone.console.join('\n'));
  }
  // The phone is undefined if it could not be opened in `beforeAll`, hence the optional call.
  await phone?.close();
  await closeBrowser();
});

/** Presses the element on the visible screen. The other tab's page also exists. */
const press = (testId: string) => phone.page.getByTestId(testId).last().click();

/**
 * This enters from the send button of the wallet. The later tests come in by the Deposit and
 * Withdraw tabs instead, so all three entrances are used.
 */
async function openBankRamp(): Promise<void> {
  await press('wallet_send_btn');
  await shownText(phone.page, 'To a bank account').click();
}

/**
 * `fill` replaces what the field holds, so a second call after a wrong code needs no clearing.
 */
async function enterCode(code: string): Promise<void> {
  await phone.page.getByTestId('bank_ramp_code').fill(code);
  await pressAgain(phone.page.getByTestId('bank_ramp_confirm').last());
}

test('a customer signs up for bank transfers, with reloads on the way', async () => {
  const { page } = phone;
  await openBankRamp();
  // The terms can be read before any page of the bank ramp has loaded the fees.
  await page.getByText('terms of use').click();
  // The fee is part of the terms, so this text shows that the terms page has loaded the fees by
  // itself.
  await page.getByText('0.9%').first().waitFor();
  await pressButton(page, 'Got it');
  await shownText(page, 'Don’t show this again').click();
  await press('explorer_go');
  await shownText(page, 'Start').waitFor();
  await picture(page, 'welcome');
  await press('bank_ramp_begin');
  await page.getByTestId('bank_ramp_name').fill('Ann Example');
  // `Date.now()` runs in the test's process and not in the page, so the fixed clock doesn't touch
  // it. A later run gets another e-mail address and so doesn't meet an earlier customer.
  await page.getByTestId('bank_ramp_email').fill(`ann-${Date.now()}@example.org`);
  await press('bank_ramp_next');
  await pressButton(page, 'No, nobody did');
  // A wrong code comes first. The right one must then still be accepted in the same field, without
  // a new code being asked for.
  await enterCode('111111');
  await shownText(page, 'That’s not the right code. Check it again.').waitFor();
  await enterCode('472916');

  await shownText(page, 'Accept the terms').waitFor();
  await picture(page, 'profile-new');
  // The keychain is written a moment later.
  await expect.poll(() => readLocalStorage(page)).toHaveProperty('sync:persist:bridgeXyz');
  // The sign-up has to go on from what was stored. This time it is reached through Receive, not
  // Send.
  await page.reload();
  await pressButton(page, 'Receive');
  await picture(page, 'receive');
  await shownText(page, 'From a bank account').click();
  // A locator is looked up again at each use. This one presses the step for the terms now and the
  // step for the identity papers further down.
  const nextStep = page.getByTestId('bank_ramp_kyc').first();
  await nextStep.click();
  // This too is looked up at each use, so it finds the terms page first and the page for the
  // papers later.
  const frame = page.frameLocator('iframe');
  await frame.getByRole('button', { name: 'Accept' }).waitFor();
  await picture(page, 'terms-page');
  await pressInSheet(page, 'Accept');

  await shownText(page, 'Verify your identity').waitFor();
  await nextStep.click();
  await frame.getByRole('button', { name: 'Send' }).waitFor();
  await picture(page, 'papers');
  await pressInSheet(page, 'Send');
  await frame.getByText('Thank you').waitFor();
  // Who reads once more that papers are needed sends them twice.
  await phone.services.fail({ path: '/bank-ramp/customers', status: 503, times: 1 });
  // The single 503 is armed before the sheet closes, so it hits the next question about the
  // customer. The page has to get past it and still say that the documents are being checked.
  await pressButton(page, 'Close');
  await shownText(page, 'We’re checking your documents').waitFor();
  await picture(page, 'review');
  // This button leads on to the accounts. The next test presses it right after opening the Deposit
  // tab.
  await page.getByTestId('bank_ramp_begin').first().waitFor();
  expect(phone.errors).toEqual([]);
});

// The account is first opened with USDT at an address of the wallet. Then the same destination is
// entered again: the first try is refused, the second goes through with a new code. Last, the
// deposit is checked in the history and on the chain.
test('an account is opened, receives money, and changes its address only once the service has confirmed it', async () => {
  const { page, services } = phone;
  await openTab(page, 'Deposit');
  await page.getByTestId('bank_ramp_begin').first().click();
  await picture(page, 'currencies');
  await press('bank_ramp_open_USD');
  await page.getByText('I accept the terms of use').click();
  await picture(page, 'agree');
  await press('bank_ramp_create_account');
  await press('destination_coin');
  await picture(page, 'coins');
  await press(`select_coin_${CoinType.ETH_USDT}`);
  await press('destination_address');
  // The last address offered is chosen.
  await page.getByRole('radio').last().click();
  await picture(page, 'destination');
  await press('destination_submit');
  await page.getByText('Meadow Bank').waitFor();
  await picture(page, 'account');

  // A refusal with a successful HTTP status.
  const refusal = { success: false, error: { code: 'BENEFICIARY_ADDRESS_INVALID', message: 'No' } };
  // Only one request that contains `destination_address` is refused, and other questions about the
  // customer pass. It is armed once the account exists, so it can only hit the change. The status
  // is 200, so the app has to look at `success` in the body to notice the refusal.
  await services.fail({
    path: '/bank-ramp/customers',
    contains: 'destination_address',
    status: 200,
    times: 1,
    body: refusal,
  });
  await press('account_edit');
  await press('destination_coin');
  await press(`select_coin_${CoinType.ETH_USDT}`);
  await press('destination_address');
  await page.getByRole('radio').last().click();
  await press('destination_submit');
  // Changing the destination asks for a code, unlike opening the account above.
  await enterCode('472916');
  await page.getByText('Nothing was changed. Try again in a moment.').waitFor();
  await picture(page, 'refused');
  // Moves the page's clock on by 61 seconds without waiting for them, so that a new code can be
  // asked for. This works because `beforeAll` installed the clock.
  await page.clock.fastForward(61_000);
  await pressButton(page, 'Get a new code');
  await enterCode('472916');
  await shownText(page, 'Payments now go to the new address').waitFor();

  await pressButton(page, 'Back');
  await picture(page, 'profile');
  await press('bank_ramp_history');
  // The history is pulled down again and again until the deposit has arrived, since the page may
  // have loaded an earlier state.
  await pullUntil(page, shownText(page, 'Arrived'));
  await shownText(page, 'Arrived').click();
  await picture(page, 'deposits');
  // USDT has 6 decimals, so this is 248.5 USDT. The next test spends 100 of them.
  expect(await usdtOf(phone, address)).toBe(248_500_000n);
  await pressButton(page, 'Back');
  expect(phone.errors).toEqual([]);
});

// The payout needs the customer and the USDT from the tests before. It adds a bank account,
// chooses coin and amount, and then has the payment confirmed on the phone and on the card.
test('coins are paid out to a bank account once the card has agreed', async () => {
  const { page } = phone;
  await openTab(page, 'Withdraw');
  await press('bank_ramp_begin');
  await picture(page, 'withdraw');
  // Each page asks again by itself.
  for (const question of ['countries', 'options'])
    await phone.services.fail({ path: `/bank-ramp/offramp/${question}`, status: 503, times: 1 });
  // Both failures are armed before this press, so the first question for the countries and the
  // first for the options get a 503. The test presses nothing to repeat them.
  await press('bank_ramp_payout');
  await press('bank_account_add');
  // Each key is the end of a field's test id: `bankName` fills `bank_bankName`. Renaming a field
  // in the form breaks this list.
  for (const [field, text] of Object.entries({
    accountOwnerName: 'Ann Example',
    bankName: 'Hill Bank',
    routingNumber: '021000021',
    accountNumber: '123456789',
    addressLine1: '1 Main Street',
    city: 'Birmingham',
    postalCode: '35203',
  })) {
    await page.getByTestId(`bank_${field}`).fill(text);
  }
  await picture(page, 'bank-form');
  await press('bank_save');
  // The id ends in the last four digits of the account number entered above: 123456789 gives 6789.
  await press('bank_account_6789');
  await picture(page, 'payout-coins');
  await press(`select_coin_${CoinType.ETH_USDT}`);
  await page.getByTestId('amount_text_input').last().fill('100');
  await picture(page, 'payout');
  await page.getByRole('button', { name: 'Help' }).filter({ visible: true }).first().click();
  await picture(page, 'payout-fee');
  await pressButton(page, 'Got it');
  await press('payout_next');
  await page.getByTestId('payout_confirm').waitFor();
  await picture(page, 'payout-preview');
  await press('payout_confirm');
  await confirmButton(page).waitFor();
  await picture(page, 'payout-sign');
  // The order is fixed: the button on the phone, then the sensor, and only then does the card show
  // its question. The question is read before the card's button is pressed, because the press
  // answers it.
  await confirmButton(page).click();
  await touchSensor(page);
  // The receiving address isn't known beforehand, so only its form is checked, while the amount
  // must match exactly.
  expect(await readQuestion(page)).toEqual(['100.0 USDT', expect.stringMatching(/^to 0x/)]);
  await pressCard(page, 'press');
  await press('tx_send_done_btn');
  await pullUntil(page, shownText(page, 'Arrived'));
  await shownText(page, 'Arrived').click();
  await picture(page, 'withdrawals');
  // 100 USDT were sent and 99.4 USD arrive, so 0.6 went to fees.
  await page.getByText('99.4 USD').waitFor();
  expect(phone.errors).toEqual([]);
});
