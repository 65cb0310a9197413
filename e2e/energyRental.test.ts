/** A token transfer on Tron with rented energy. Tron's own library reads what is signed. */
import { getBytes, HDNodeWallet } from 'ethers';
import type { Locator, Page } from 'playwright-core';
import { knownPhrase } from 'simulators/card/prepared';
import { TronWeb } from 'tronweb';
import { afterAll, expect, inject, test } from 'vitest';
import { requireAccount } from '@/chains/chains';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { MINUTE } from '@/utils/time';
import { addCoinsByHand } from './support/manageCoins';
import {
  closeAlert,
  closeBrowser,
  openPhone,
  type Phone,
  pressAgain,
  pressButton,
  pressTwice,
  pressUntil,
} from './support/phone';
import { picture } from './support/picture';
import { fillForm } from './support/sendForm';
import { addSetUpCard, pressCard, readQuestion } from './support/setUpCard';
import { confirmButton, restoreWallet, touchSensor } from './support/softwareWallet';

/**
 * Follows USDT transfers from the form to what the service and the network receive. With rented
 * energy the user signs twice, first the payment for the energy and then the transfer, and nothing
 * leaves before both are signed. The payment then goes to the service, and the transfer to the
 * network. The tests lose, refuse or delay answers at chosen points through services.fail(), and
 * count with findSent() what has really left, so that nobody pays twice or is told something
 * untrue.
 */
const RECIPIENT = 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq';
const SERVICE = '/energy-rental/api/tronRent';
const UPLOAD = `${SERVICE}/uploadHash`;
const USDT = getTokenAddress(CoinType.TRX_USDT);

afterAll(closeBrowser);

/**
 * The phrase is a fixed one and nothing is funded here, so its address must already have TRX and
 * USDT. Tests that need exact balances make a new phrase instead.
 */
async function openTronWallet(): Promise<Phone> {
  const phone = await openPhone(inject('appUrl'));
  await restoreWallet(phone.page, knownPhrase);
  await addCoinsByHand(
    phone.page,
    { search: 'tron', coinType: CoinType.TRX },
    { search: 'usdt', coinType: CoinType.TRX_USDT },
  );
  return phone;
}

/**
 * Returns when the form shows a fee, so that whoever goes on presses with a known price.
 */
async function beginTransfer(page: Page, amount: string): Promise<void> {
  await fillForm(page, CoinType.TRX_USDT, RECIPIENT, amount);
  await page.getByTestId('pay_fee').waitFor();
}

/** The second sheet. */
const waitForTransfer = (page: Page, amount: string) =>
  confirmButton(page)
    .filter({ hasText: `Send ${amount} USDT` })
    .waitFor();

/**
 * The price in the other coin has to be fetched. Without the last wait, a test could go on with
 * the price in TRX.
 */
async function payInUsdt(page: Page): Promise<void> {
  await page.getByTestId('pay_fee_coin').click();
  await page.getByRole('radio', { name: /USDT/ }).click();
  await page.getByTestId('pay_fee').getByText(/USDT/).waitFor();
}

const next = (page: Page) => page.getByTestId('cmm_btn_next_step').last().click();

/**
 * Doesn't wait for a result, as that differs: the second sheet, a message, or the end of the
 * payment. Each caller waits for its own.
 */
async function sign(page: Page): Promise<void> {
  await confirmButton(page).click();
  await touchSensor(page);
}

/** Playwright scrolls to what it presses, and people may not know that it is there. */
const isInSight = (element: Locator) =>
  element.evaluate(it => {
    // Asks the browser what lies at the middle of the element. That is nothing if the point is
    // outside the screen, and something else if the element is covered; both give false. A child
    // of the element counts as the element.
    const { x, y, width, height } = it.getBoundingClientRect();
    return it.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  });

/** What the service and the network have received, in order. */
const findSent = async ({ services }: Phone) =>
  (await services.requests('/')).flatMap<object | string>(({ path, body }) => {
    // An upload is kept as an object, so that repeated ones can be compared as a whole. A transfer
    // is kept as text, and all other requests are left out.
    if (path === UPLOAD) return [body as object];
    const text = JSON.stringify(body);
    return text.includes('mutation sendTx') ? [text] : [];
  });

test('energy is paid for once, also when replies get lost, and then the transfer is sent', async () => {
  const phone = await openTronWallet();
  const { page, services } = phone;
  // The payment must still be valid after the restart, also on a busy machine.
  const life = [{ field: 'expiration', message: String(10 * MINUTE) }];
  // This refusal sets how long an order lives, here ten minutes. It applies to every order until
  // the reset below.
  await services.fail({ path: `${SERVICE}/addTronRentRecord`, refusals: life });
  await beginTransfer(page, '2.5');
  await picture(page, 'rent-form');
  // Takes the first number from each of the two prices, with and without renting.
  const [cost, without] = await Promise.all(
    ['pay_fee', 'pay_fee_without'].map(async id =>
      Number(/[\d.]+/.exec(await page.getByTestId(id).innerText())?.[0]),
    ),
  );
  // Renting must cost less than half. A price that can't be read gives NaN or zero on one side,
  // and then this fails as well.
  expect(cost).toBeLessThan((without ?? 0) / 2);

  await next(page);
  await page.getByText('Pay for the energy').waitFor();
  await picture(page, 'rent-payment');
  await sign(page);
  await waitForTransfer(page, '2.5');
  await picture(page, 'rent-transfer');
  // Set between the two signatures, because the upload starts after the second. The service
  // receives each request, but its reply never arrives.
  await services.fail({ path: UPLOAD, drop: true });
  await sign(page);
  await page.getByText(/You won’t pay twice/).waitFor();
  await picture(page, 'rent-lost');
  // Has to be read before the reset, which also forgets the requests recorded so far.
  const lost = await findSent(phone);
  await services.reset();
  // The user closes the application, and makes the same transfer later.
  await page.reload();
  await beginTransfer(page, '2.5');
  await next(page);
  // Nothing is signed after the restart. The application has kept both signatures and finishes the
  // transfer that it had begun.
  await page.getByTestId('tx_send_done_btn').click();
  await page.getByTestId('wallet_send_btn').waitFor();
  const [first] = lost;
  // At least three uploads show that the application tried again by itself when no reply came.
  expect(lost.length).toBeGreaterThan(2);
  // All uploads are the same signed payment. The network can carry that out only once, so
  // repeating it costs nothing.
  expect(lost).toEqual(lost.map(() => first));
  // After the restart the same payment is uploaded once more, now with a reply, and only then does
  // the transfer follow.
  expect(await findSent(phone)).toEqual([first, expect.stringContaining('mutation sendTx')]);

  // If the user changes the payment method before signing, only the new one is charged.
  await services.reset();
  // Nobody burns TRX because the service's first answer got lost.
  await services.fail({ path: SERVICE, status: 503, times: 1 });
  await beginTransfer(page, '1.5');
  // The first request for a price fails, so one press may not be enough to reach the payment.
  await pressUntil(page.getByTestId('cmm_btn_next_step').last(), page.getByText('Pay for the energy'));
  await sign(page);
  await waitForTransfer(page, '1.5');
  // At this point the payment in TRX is signed, but not uploaded. Cancelling must leave it unused.
  await pressButton(page, 'Cancel');
  await payInUsdt(page);
  await picture(page, 'rent-form-usdt');
  await next(page);
  await page.getByText('Pay for the energy').waitFor();
  // A payment in USDT is itself a token transfer and needs energy too, which is why it may burn
  // TRX. The pattern also accepts a space that doesn't break.
  await page.getByText(/this payment burns up to 30\sTRX/).waitFor();
  await picture(page, 'rent-payment-usdt');
  await sign(page);
  await waitForTransfer(page, '1.5');
  await sign(page);
  await page.getByTestId('tx_send_done_btn').waitFor();
  await picture(page, 'rent-sent');
  await page.getByTestId('tx_send_done_btn').click();
  await page.getByTestId('wallet_send_btn').waitFor();
  // One payment and one transfer since the reset. With the cancelled payment in TRX, it would be
  // three.
  expect(await findSent(phone)).toHaveLength(2);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('an expired order for energy is placed again; without energy the user decides', async () => {
  const phone = await openTronWallet();
  const { page, services } = phone;
  const order = `${SERVICE}/addTronRentRecord`;
  // Only the first order is this short. It has run out by the time both signatures are there, so a
  // new one has to be placed.
  await services.fail({ path: order, refusals: [{ field: 'expiration', message: '11000' }], times: 1 });
  // The service takes the payment, but reports that the energy didn't come.
  await services.fail({ path: UPLOAD, refusals: [{ field: 'energy', message: 'timeout' }] });
  await beginTransfer(page, '3.5');
  await next(page);
  await page.getByText(/Your transfer comes next/).waitFor();
  await sign(page);
  await waitForTransfer(page, '3.5');
  await sign(page);
  await page.getByText(/Your transfer stays signed/).waitFor();
  await picture(page, 'rent-renewed');
  // The expired payment must not be uploaded, and the transfer must not go without its energy.
  expect(await findSent(phone)).toEqual([]);
  // One signature is enough, for the new payment. The transfer signed before is still good.
  await sign(page);
  await page.getByText(/found no energy/).waitFor();
  await picture(page, 'rent-no-energy', true);
  // Only the payment has left. The transfer waits for the user's decision, since without energy it
  // burns TRX.
  expect(await findSent(phone)).toHaveLength(1);
  // Sends the transfer that is already signed, so no sheet and no sensor come in between.
  await pressButton(page, 'Send without energy');
  await page.getByTestId('tx_send_done_btn').click();
  await page.getByTestId('wallet_send_btn').waitFor();
  expect(await findSent(phone)).toHaveLength(2);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a transfer that left while the application was closed isn’t said to be unsent', async () => {
  const phone = await openTronWallet();
  const { page, services } = phone;
  await beginTransfer(page, '4.5');
  await next(page);
  await page.getByText(/Your transfer comes next/).waitFor();
  await sign(page);
  await waitForTransfer(page, '4.5');
  // The network gets the transfer, but answers two seconds later. That leaves time to close the
  // application in between.
  await services.fail({ path: '/', contains: 'mutation sendTx', delay: 2000, times: 1 });
  await sign(page);
  // The user closes the application at the worst moment, and makes the same transfer later.
  await expect.poll(async () => (await findSent(phone)).length).toBe(2);
  // Both requests have arrived by now, but the application doesn't know yet what became of the
  // second.
  await page.reload();
  await beginTransfer(page, '4.5');
  await next(page);
  await page.getByText(/Your last payment to .* went through/).waitFor();
  await picture(page, 'rent-closed', true);
  // Still two: the application has looked up the old transfer and reported it, and hasn't sent the
  // new one.
  expect(await findSent(phone)).toHaveLength(2);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

/** The first Tron address of a phrase. */
function addressIn(phrase: string): string {
  // Uses the application's own path and address format, so the money lands where the restored
  // wallet looks for it.
  const { path, toAddress } = requireAccount(CoinType.TRX);
  return toAddress(getBytes(HDNodeWallet.fromPhrase(phrase, '', `${path}/0/0`).publicKey));
}
/**
 * An address from a new phrase has no money and no history, so a test knows exactly what lies
 * there after funding it.
 */
const newPhrase = () => HDNodeWallet.createRandom().mnemonic?.phrase ?? '';

/** In USDT, as the chain has it. */
async function usdtOf({ services }: Phone, address: string): Promise<number> {
  // Asks the token's contract directly, past the application. A contract wants an address as 64
  // hexadecimal digits without Tron's leading byte: the 42 digits from toHex() lose their first
  // two, and zeros in front fill up the remaining 40.
  const reply = await fetch(`${services.url}/proxy/web3/tron/submission/wallet/triggerconstantcontract`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', 'mrv-client': 'quendalion', 'x-app-version': '1' },
    body: JSON.stringify({
      owner_address: address,
      contract_address: USDT,
      function_selector: 'balanceOf(address)',
      parameter: TronWeb.address.toHex(address).slice(2).padStart(64, '0'),
    }),
  });
  const { constant_result } = (await reply.json()) as { constant_result: string[] };
  // The contract counts in millionths, so 6000000 is 6 USDT.
  return Number(`0x${constant_result[0]}`) / 1_000_000;
}

test('after a payment for energy that never came, the form knows what is left, and the next one says so', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services } = phone;
  const phrase = newPhrase();
  const holder = { chain: 'TRX', address: addressIn(phrase) };
  // Enough for one payment of 8 TRX but not for two, as only about 2 TRX remain after the first.
  await services.fund({ ...holder, amount: '10' });
  await services.fund({ ...holder, tokenId: USDT, amount: '50' });
  await restoreWallet(page, phrase);
  await addCoinsByHand(page, { search: 'usdt', coinType: CoinType.TRX_USDT });
  await services.fail({ path: UPLOAD, refusals: [{ field: 'energy', message: 'timeout' }] });
  // For somebody who has none of the token, energy costs 8 TRX.
  await fillForm(page, CoinType.TRX_USDT, addressIn(newPhrase()), '5');
  // Without renting, the fee is too high. That is said where it moves nothing: the next press takes it back.
  const isRented = page.getByTestId('rent_energy_switch');
  // Off and on again. The pause is long enough for the message about the high fee to appear
  // between the presses; if it moved the switch, the second would miss.
  await pressTwice(isRented, 700);
  await expect.poll(() => isRented.getAttribute('aria-checked')).toBe('true');
  await next(page);
  await page.getByText('Pay for the energy').waitFor();
  await sign(page);
  await waitForTransfer(page, '5');
  await sign(page);
  await page.getByText(/found no energy/).waitFor();
  // The user gives up the transfer, although its energy is paid for.
  await pressButton(page, 'Not now');
  await page.getByTestId('pay_fee').waitFor();
  // The form has to count with the TRX that are left and not with the 10 from the beginning, so it
  // suggests another coin.
  await next(page);
  await page.getByText(/Pay in another coin/).waitFor();
  await pressButton(page, 'Got it');
  await payInUsdt(page);
  await page.getByTestId('amount_text_input').last().fill('6');
  await page.getByTestId('pay_fee').getByText(/USDT/).waitFor();
  await next(page);
  await page.getByText(/paid for earlier can’t be used/).waitFor();
  await picture(page, 'rent-gone', true);
  // Just the lost payment. The second one was only shown, and no transfer was sent.
  expect(await findSent(phone)).toHaveLength(1);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('without TRX, the fee is paid in USDT. Whoever wants TRX reads that some is missing until it comes', async () => {
  const phone = await openPhone(inject('appUrl'), { width: 320, height: 568 });
  const { page, services } = phone;
  const phrase = newPhrase();
  const holder = { chain: 'TRX', address: addressIn(phrase) };
  await services.fund({ ...holder, tokenId: USDT, amount: '50' });
  await restoreWallet(page, phrase);
  await addCoinsByHand(page, { search: 'usdt', coinType: CoinType.TRX_USDT });
  await beginTransfer(page, '50');
  const missing = page.getByText(/doesn’t have enough TRX for the network fee/);
  // Without any TRX the form chooses USDT by itself; nobody has picked a coin yet.
  await page.getByTestId('pay_fee').getByText(/USDT/).waitFor();
  // "Max" leaves what a fee in the same coin takes, so that one isn’t missing.
  expect(await page.getByText(/doesn’t have enough/).count()).toBe(0);
  await page.getByTestId('pay_fee_coin').click();
  await page.getByRole('radio', { name: /TRX/ }).click();
  await missing.waitFor();
  await picture(page, 'rent-without-trx', true);
  await next(page);
  await closeAlert(page, /Pay in another coin/);
  // The coin is what the message told the user to change, so the form must have scrolled there on
  // this small screen. Scrolling takes a moment, hence the repeated question.
  await expect.poll(() => isInSight(page.getByTestId('pay_fee_coin'))).toBe(true);
  await pressAgain(page.getByTestId('cmm_btn_next_step').last());
  const lead = page.getByRole('alertdialog').getByRole('button', { name: 'Receive TRX' });
  await lead.waitFor();
  await picture(page, 'rent-little-trx', true);
  // The second press must not fall on the page with the address, which opens in the same place.
  await pressTwice(lead);
  await page.getByTestId('done').click();
  await page.getByTestId('receive_copy').waitFor({ state: 'detached' });
  // The way to the address and back must not empty the form.
  expect(await page.getByTestId('amount_text_input').inputValue()).toBe('50');

  await page.getByText('Receive TRX').click();
  await page.getByTestId('receive_copy').click();
  // The money comes while the address is open. The form must notice that on return, without being
  // filled in again.
  await services.fund({ ...holder, amount: '40' });
  await page.getByTestId('done').click();
  await missing.waitFor({ state: 'detached' });
  await next(page);
  await page.getByText('Pay for the energy').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

/**
 * Each entry prepares a wallet with 50 USDT and little or no TRX. The card's entry also returns a
 * function that answers on the card; the phone's returns nothing, as it has no second device to
 * press.
 */
const HOLDERS = {
  async 'a phone without any TRX'(phone: Phone) {
    const phrase = newPhrase();
    await phone.services.fund({ chain: 'TRX', tokenId: USDT, address: addressIn(phrase), amount: '50' });
    await restoreWallet(phone.page, phrase);
    await addCoinsByHand(phone.page, { search: 'usdt', coinType: CoinType.TRX_USDT });
  },
  async 'a card with 0.1 TRX'({ page, services }: Phone) {
    // Stored by an older version, without the coin that pays its fees: the start adds that, or the card couldn't send.
    const { phrase } = await addSetUpCard(page, [
      { coinType: CoinType.TRX_USDT, name: 'Tether USD', symbol: 'USDT', decimals: 6 },
    ]);
    const holder = { chain: 'TRX', address: addressIn(phrase) };
    await services.fund({ ...holder, amount: '0.1' });
    await services.fund({ ...holder, tokenId: USDT, amount: '50' });
    // The application has to start again after the card was stored and funded.
    await page.reload();
    // The card must show exactly these lines in this order before it is pressed. A plain text only
    // has to occur in its line, while a pattern can fix the whole of it.
    return async (question: (string | RegExp)[]) => {
      const lines = await readQuestion(page);
      expect(lines).toEqual(question.map(line => expect.stringMatching(line)));
      await pressCard(page, 'press');
    };
  },
};

/** In TRX: what the payment for the energy burns at most. Nobody burns more than they have. */
const MOST_BURNT: Readonly<Record<keyof typeof HOLDERS, string | undefined>> = {
  'a phone without any TRX': undefined,
  'a card with 0.1 TRX': '0.1',
};

test.each(Object.entries(HOLDERS))('%s sends USDT, and pays for everything in USDT', async (name, open) => {
  const phone = await openPhone(inject('appUrl'), { width: 320, height: 568 });
  const { page, services } = phone;
  // With a function that does nothing in place of the card's, the same steps serve both holders.
  const pressCardIfAny = (await open(phone)) ?? (async () => {});
  // Whoever has some of the token costs less.
  const recipient = addressIn(newPhrase());
  // This 1 USDT also matters at the end, where the balance must be 6.
  await services.fund({ chain: 'TRX', tokenId: USDT, address: recipient, amount: '1' });
  // No answer isn't a no: the fee is asked for once more.
  await services.fail({ path: '/proxy/web3/tron', contains: 'transfer(address', status: 503, times: 1 });
  await fillForm(page, CoinType.TRX_USDT, recipient, '5');
  await next(page);
  await page.getByTestId('pay_fee').getByText(/USDT/).waitFor();
  // The fee comes out of the same balance, so "Max" leaves it.
  const amount = page.getByTestId('amount_text_input').last();
  // All 50 USDT can't be sent, because the fee has to come from them too.
  await amount.fill('50');
  await next(page);
  await page.getByText(/Send less/).waitFor();
  await pressButton(page, 'Got it');
  await page.getByTestId('max_button').click();
  // Between 2 and 3 USDT stay behind for the fee. The card's question below shows a payment of
  // that size.
  await expect.poll(() => amount.inputValue()).toMatch(/^47\.\d+$/);
  await picture(page, `rent-max ${name}`);
  await next(page);
  await page.getByText('Pay for the energy').waitFor();
  await pressButton(page, 'Cancel');
  // Nobody is sent away for TRX because the price in USDT got lost.
  await services.fail({ path: SERVICE, contains: 'extraTrxNum', status: 503, times: 1 });
  // A new amount needs a new price. The one in USDT fails once, so the form falls back to TRX,
  // which this wallet doesn't have enough of.
  await amount.fill('5');
  await page.getByTestId('pay_fee').getByText(/TRX/).waitFor();
  // This press asks for the price again instead of sending the user away, and the form returns to
  // USDT.
  await next(page);
  await page.getByTestId('pay_fee').getByText(/USDT/).waitFor();
  await picture(page, `rent-usdt ${name}`);
  await pressAgain(page.getByTestId('cmm_btn_next_step').last());
  await page.getByText('Pay for the energy').waitFor();
  const notice = await page.getByText(/Your transfer comes next/).innerText();
  // Where the notice says nothing about burning, the pattern finds nothing and gives undefined,
  // which is what the phone without TRX expects. The card has 0.1 TRX, so no more than that may be
  // named.
  expect(/burns up to ([\d.]+)/.exec(notice)?.[1]).toBe(MOST_BURNT[name as keyof typeof HOLDERS]);
  await picture(page, `rent-payment ${name}`);
  await sign(page);
  // The payment for the energy goes to the service. Its exact price and address aren't fixed here,
  // only the size and the first letter of a Tron address.
  await pressCardIfAny([/^2\.\d+ USDT$/, /^to T/]);
  await waitForTransfer(page, '5');
  await picture(page, `rent-transfer ${name}`);
  await sign(page);
  // For the transfer itself, the card must show the full address, so that the user can compare it.
  await pressCardIfAny(['5.0 USDT', `to ${recipient}`]);
  await page.getByTestId('tx_send_done_btn').click();
  await page.getByTestId('wallet_send_btn').waitFor();
  // 1 from before and 5 from this transfer: the recipient gets the full amount, and the fee is
  // paid by the sender alone.
  expect(await usdtOf(phone, recipient)).toBe(6);
  expect(await findSent(phone)).toHaveLength(2);
  expect(phone.errors).toEqual([]);
  await phone.close();
});
