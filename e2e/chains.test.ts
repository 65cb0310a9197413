/** One payment on each chain, from the form to the simulated network. For a new chain, add a row. */
import type { Page } from 'playwright-core';
import { knownPhrase } from 'simulators/card/prepared';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { addCoinsByHand } from './support/manageCoins';
import { closeBrowser, openPhone, type Phone, pressAgain, pressButton } from './support/phone';
import { picture } from './support/picture';
import { fillForm } from './support/sendForm';
import { confirmButton, restoreWallet, touchSensor } from './support/softwareWallet';

interface Payment {
  /** Finds the coin in the list of all coins. */
  search: string;
  /**
   * For a coin or a token known to the app by name, a value of CoinType; for other tokens, the
   * chain, a colon and the token's address there, as in `SOL:` followed by the mint.
   */
  coinType: string;
  recipient: string;
  /**
   * As typed into the form, in whole coins and not in the chain's smallest unit.
   */
  amount: string;
}

/** The wallet of the published phrase has some of each. */
const PAYMENTS: Payment[] = [
  {
    search: 'dogecoin',
    coinType: CoinType.DOGE,
    recipient: 'D5bdvz9Ma1E1UPHSjccCJXfLraKiFUwHbT',
    amount: '50',
  },
  {
    search: 'bitcoin cash',
    coinType: CoinType.BCH,
    recipient: 'bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a',
    amount: '0.2',
  },
  {
    search: 'tron',
    coinType: CoinType.TRX,
    recipient: 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq',
    amount: '12.5',
  },
  {
    search: 'usdt',
    coinType: CoinType.TRX_USDT,
    recipient: 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq',
    amount: '2.5',
  },
  {
    search: 'xrp',
    coinType: CoinType.XRP,
    recipient: 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17',
    amount: '12.5',
  },
  {
    search: 'kaspa',
    coinType: CoinType.KAS,
    recipient: 'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335',
    amount: '12.5',
  },
  {
    search: 'cardano',
    coinType: CoinType.ADA,
    recipient:
      'addr1qyz85693g4fr8c55mfyxhae8j2u04pydxrgqr73vmwpx3a8927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mqu2c0f9',
    amount: '12.5',
  },
  {
    search: 'solana',
    coinType: CoinType.SOL,
    recipient: 'GjJyeC1r2RgkuoCWMyPYkCWSGSGLcz266EaAkLA27AhL',
    amount: '1.25',
  },
  {
    search: 'usdc',
    coinType: 'SOL:EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v',
    recipient: 'GjJyeC1r2RgkuoCWMyPYkCWSGSGLcz266EaAkLA27AhL',
    amount: '2.5',
  },
  {
    search: 'ton',
    coinType: CoinType.TON,
    recipient: 'UQAREREREREREREREREREREREREREREREREREREREREREbvW',
    amount: '1.25',
  },
  {
    search: 'usdt',
    coinType: 'TON:EQCxE6mUtQJKFnGfaROTKOt1lZbDiiX1kCixRv7Nw2Id_sDs',
    recipient: 'UQAREREREREREREREREREREREREREREREREREREREREREbvW',
    amount: '2.5',
  },
  {
    search: 'sui',
    coinType: CoinType.SUI,
    recipient: `0x${'1f'.repeat(32)}`,
    amount: '1.25',
  },
  {
    search: 'usdc',
    coinType: 'SUI:0xdba34672e30cb065b1f93e3ab55318768fd6fef66c15942c9f7cb846e2f900e7::usdc::USDC',
    recipient: `0x${'1f'.repeat(32)}`,
    amount: '2.5',
  },
];

/**
 * One wallet for the whole file, opened in beforeAll. The tests build on each other: the count of
 * payments needs the requests of those before it, and a test that fails halfway leaves its page to
 * the next one.
 */
let phone: Phone;

afterAll(async () => {
  // The phone is undefined if opening it has failed, and the browser must be closed even then.
  await phone?.close();
  await closeBrowser();
});

/**
 * Fills in the form and signs, but doesn't look at the result, so that it also serves the test in
 * which sending fails.
 */
async function confirm(page: Page, { coinType, recipient, amount }: Payment): Promise<void> {
  await fillForm(page, coinType, recipient, amount);
  const next = page.getByTestId('cmm_btn_next_step').last();
  // Rented energy has its own test, whose energy this wallet may still have.
  const rental = page.getByTestId('rent_energy_switch');
  // The form needs a moment to decide. This waits for whichever comes first: the offer to rent
  // energy, or a button that can be pressed. count() below doesn't wait, so without this it would
  // miss an offer that is still loading.
  await rental
    .or(next.and(page.locator(':enabled')))
    .first()
    .waitFor();
  if (await rental.count()) await rental.click();
  await next.click();
  await confirmButton(page).click();
  await touchSensor(page);
}

async function pay(page: Page, payment: Payment): Promise<void> {
  await confirm(page, payment);
  await page.getByTestId('tx_send_done_btn').click();
  // Back on the coin's page, so the next payment starts from a known place.
  await page.getByTestId('wallet_send_btn').waitFor();
}

beforeAll(async () => {
  phone = await openPhone(inject('appUrl'));
  await restoreWallet(phone.page, knownPhrase);
  // A row of the table has the search text and the coin type that are needed here, so a new row is
  // also added to the wallet without further changes.
  await addCoinsByHand(phone.page, ...PAYMENTS);
});

test.each(PAYMENTS)('sent from the phone’s wallet: $search', payment => pay(phone.page, payment));

// Has to stay after the payments and before the test that pays with TRON again, because it counts
// what the phone has sent so far.
test('each payment was sent once', async () => {
  // Path and body are joined into one text, so the pattern below finds the name of a call in
  // either of them.
  const asked = (await phone.services.requests('/')).map(({ path, body }) => path + JSON.stringify(body));
  // The chains send in different ways, so there are several names. Afterwards the request's id is
  // removed and a set drops equal texts: two requests that differ only in their id count as one,
  // while a payment that was signed twice would give an extra entry.
  const sent = asked.filter(text => /mutation sendTx|sendBocReturnHash|ExecuteTransaction/.test(text));
  // The same bytes may be sent again, as another request: they pay once.
  expect(new Set(sent.map(text => text.replace(/"id":[^,}]+/, ''))).size).toBe(PAYMENTS.length);
  expect(phone.errors).toEqual([]);
});

test('a text is signed with a Cardano address, and nothing is sent', async () => {
  const { page } = phone;
  // The match is exact because 'Cardano' is also the beginning of 'Cardano 1', the address that is
  // opened next.
  const open = (text: string) =>
    page.getByText(text, { exact: true }).filter({ visible: true }).last().click();
  await open('Cardano');
  await open('Cardano 1');
  await pressButton(page, 'More');
  await open('Sign a message');
  await page.getByTestId('sign_message_input').fill('This address is mine.');
  await page.getByTestId('sign_message_confirm').click();
  await page.getByText('Signature request').waitFor();
  await confirmButton(page).click();
  await touchSensor(page);
  await page.getByText('Public key').waitFor();
  await page.getByTestId('tx_send_done_btn').click();
  await pressButton(page, 'Back');
  expect(phone.errors).toEqual([]);
});

test('a payment with an unknown result says how long it stays so, and can be tried again', async () => {
  const { page, services } = phone;
  // The cast needs the TRON row in the table; without it, find gives undefined and the test breaks
  // in confirm.
  const tron = PAYMENTS.find(({ coinType }) => coinType === CoinType.TRX) as Payment;
  // Fails two requests, so the phone gets no usable answer even if it repeats the first one, and
  // can't know whether the payment was accepted.
  await services.fail({ path: '/', contains: 'mutation sendTx', status: 502, times: 2 });
  await confirm(page, tron);
  await page.getByText('We can’t tell if it was sent').waitFor();
  await pressButton(page, 'Close');
  // The form is still filled in. Going on with it must lead to the warning about the earlier
  // payment instead of directly to a second one.
  await pressAgain(page.getByTestId('cmm_btn_next_step').last());
  await page.getByText(/by \d\d:\d\d at the latest/).waitFor();
  await picture(page, 'earlier-payment-open');
  // The phone now learns that the first payment has arrived, so the test ends with 'Cancel' and
  // doesn't pay again.
  await pressButton(page, 'Try again');
  await page.getByText('went through after all').waitFor();
  await picture(page, 'earlier-payment-sent');
  await pressButton(page, 'Cancel');
});
