/** Swapping coins. The real node shows allowances and received amounts. */
import { parseEther, parseUnits } from 'ethers';
import type { Page } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { SECOND } from '@/utils/time';
import { askNode, delayBlock, etherOf, openFundedWallet, USDT, usdtOf } from './support/ethereum';
import {
  closeAlert,
  closeBrowser,
  goBack,
  openPhone,
  type Phone,
  pressAgain,
  pressButton,
  pressTwice,
  pressUntil,
} from './support/phone';
import { picture } from './support/picture';
import { addSetUpCard, pressCard, readQuestion } from './support/setUpCard';
import { confirmButton, touchSensor } from './support/softwareWallet';

// Runs once after the last test. Each test closes its own phone at its end, so this is left for
// the end of the file.
afterAll(closeBrowser);

/**
 * The exact match keeps out longer texts that merely contain the word, such as "Your swaps".
 * Several elements may match, and first() avoids Playwright's error for an ambiguous click. The
 * press is tied to the form's button showing up.
 */
const openSwap = (page: Page) =>
  pressUntil(page.getByText('Swap', { exact: true }).first(), page.getByTestId('swap_button'));

/**
 * The side picks which of the form's two coin fields is opened. The form has to be open already,
 * so openSwap comes before this.
 */
async function chooseCoin(page: Page, side: 'pay' | 'get', search: string, coinType: string): Promise<void> {
  await page.getByTestId(`swap_coin_${side}`).click();
  await page.getByPlaceholder('Name or symbol').fill(search);
  // A search can bring up coins with similar names, so the choice is made by coin type and not by
  // the shown text.
  await page.getByTestId(`select_coin_${coinType}`).click();
}

/** The providers' next offers come in another order. */
const turnOffers = (page: Page) =>
  page.route('**/swap', async route => {
    // Different requests share this path and can only be told apart by their body. Those that
    // aren't about quotes go on to the next handler or to the network. A request without a body
    // has null as its data, hence the optional chaining.
    if (!route.request().postData()?.includes('getQuotesV2')) return route.fallback();
    const response = await route.fetch();
    const answer = await response.json();
    // reverse() works in place, so the answer itself is changed: [A, B] becomes [B, A]. An answer
    // without data passes through as it is.
    answer.data?.getQuotesV2?.reverse();
    // Status and headers come from the real response, and only the body is replaced.
    return route.fulfill({ response, json: answer });
  });

/** The providers' node is behind: it repeats what it says next. */
async function freezeAllowances(page: Page): Promise<void> {
  // Belongs to one call of freezeAllowances, so a later call starts with nothing remembered and
  // fetches a current answer first.
  let said: string | undefined;
  await page.route('**/swap', async route => {
    if (!route.request().postData()?.includes('getAllowanceInfoV2')) return route.fallback();
    // The first request after the handler is set goes to the backend, and its text is kept. Later
    // ones get the same text, even if a block has changed the allowance since.
    said ??= await (await route.fetch()).text();
    return route.fulfill({ contentType: 'application/json', body: said });
  });
}

/** The last order that the swap backend has received. */
async function lastOrder({ services }: Phone) {
  // The newest entry is the last one. While the log is empty, this gives undefined, which the poll
  // below takes as not ready.
  const read = async () => (await services.requests('/swap/log')).at(-1)?.body;
  await expect.poll(read).toBeTruthy();
  // Reads again after the poll, so an entry that arrived in between is returned instead. The cast
  // checks nothing: a caller who needs a certain kind of entry has to look at eventType.
  return (await read()) as {
    eventType: string;
    payload: { providerAddress: string; fromAmount: string; swapToAmount: string };
  };
}

// Goes through three approvals in one wallet. The first, of 200, is used up by a swap. The second
// is left pending and found again. The third has to wait until the old allowance is revoked. Later
// steps rely on the allowance and the transaction count that earlier ones leave behind.
test('a swap approves the exact amount, pays once, and the coins arrive', async () => {
  const phone = await openFundedWallet('2', '500');
  const { page, address } = phone;
  await openSwap(page);
  await picture(page, 'empty');
  // Exchanges the two sides, so that Ether becomes the coin received. The check at the end of the
  // swap, that there are more than 2 Ether, depends on it.
  await page.getByTestId('swap_turn').click();
  await chooseCoin(page, 'pay', 'usdt', CoinType.ETH_USDT);
  await page.getByTestId(`swap_add_${CoinType.ETH_USDT}`).click();
  // The balance has to be on the screen before an amount is typed.
  await page.getByTestId('swap_pay_address').filter({ hasText: '500 USDT' }).waitFor();
  await page.getByTestId('amount_text_input').last().fill('200');
  await page.getByTestId('swap_provider').waitFor();
  await picture(page, 'offer');
  await page.getByTestId('swap_provider').click();
  await page.getByTestId('swap_provider_LANTERN').waitFor();
  await picture(page, 'providers');
  await pressButton(page, 'Close');

  await page.getByText('Approve USDT first').click();
  await page.getByText('Tidepool').last().waitFor();
  await page.getByRole('checkbox').last().click();
  await picture(page, 'approval');
  // From here on the offers come in reverse order, after the approval was prepared for Tidepool.
  // If the form then simply took the first offer, the order could go to a provider without an
  // allowance, and the comparison with 200 below would fail.
  await turnOffers(page);
  await confirmButton(page).click();
  await touchSensor(page);
  const leave = page.getByTestId('tx_send_done_btn');
  await leave.waitFor();
  await picture(page, 'approved');
  // Nothing is swapped yet.
  await leave.getByText('Next', { exact: true }).click();

  const swapButton = page.getByTestId('swap_button');
  // The exact text shows that the form no longer asks for an approval. Pressing earlier could hit
  // the button in its previous state.
  await swapButton.getByText('Swap', { exact: true }).waitFor();
  await swapButton.click();
  await page.getByTestId('swap_confirm').waitFor();
  // The provider's address is written as on the sheet that follows.
  await page.getByText(/^0x5A4B9e/).waitFor({ timeout: 5000 });
  await picture(page, 'confirm');
  // Read before the payment, while the newest entry still describes the order. Its provider
  // address is the one whose allowance gets checked.
  const { payload } = await lastOrder(phone);
  // Asks the token contract itself and not the application. The call data is the four-byte
  // selector of the ERC-20 allowance function, then owner and spender as words of 32 bytes each,
  // in that order.
  const allowance = await askNode<string>(
    phone,
    'eth_call',
    { to: USDT, data: `0xdd62ed3e${[address, payload.providerAddress].map(toWord).join('')}` },
    'latest',
  );
  // USDT has 6 decimals, so 200 is 200000000 units. Equality is meant: an unlimited approval would
  // fail here just as a missing one would.
  expect(BigInt(allowance)).toBe(parseUnits('200', 6));

  await page.getByRole('checkbox').last().click();
  // The second press must not lead to a second payment. The balance shows it further down: 500 −
  // 200 leaves 300, while two payments would leave 100.
  await pressTwice(page.getByTestId('swap_confirm'));
  await picture(page, 'sheet');
  await confirmButton(page).click();
  await touchSensor(page);
  await page.getByTestId('tx_send_done_btn').click();
  await picture(page, 'sent');
  await page.getByTestId('swap_view_order').click();
  await page.getByText('Arrived', { exact: true }).waitFor();
  await picture(page, 'order');
  expect(await usdtOf(phone, address)).toBe(parseUnits('300', 6));
  // The wallet started with 2 Ether and paid the fees of two transactions from them. More than 2
  // means that the swap brought in more than the fees took.
  expect(await etherOf(phone, address)).toBeGreaterThan(parseEther('2'));

  // After the payment, there is no way back to the form.
  await pressButton(page, 'Back');
  expect(await page.getByTestId('amount_text_input').last().inputValue()).toBe('');
  // Removes the handler that turns the offers, so that only the frozen allowances are in effect in
  // the next part.
  await page.unroute('**/swap');
  // The next swap needs an approval of its own.
  await page.getByTestId('amount_text_input').last().fill('200');
  // The swap has used up the whole 200 that were approved, so the same amount needs an approval
  // again.
  await page.getByText('Approve USDT first').waitFor();
  await page.getByTestId('swap_orders').click();
  await page.getByTestId('swap_order').waitFor();
  await picture(page, 'orders');
  await goBack(page);

  /** Leaves while it is in no block, and comes back: a second one beside it would fail. */
  const signTwice = async (amount: string, name: string) => {
    // Called before the signature, so that the transaction stays pending until mine() is called at
    // the end.
    const mine = await delayBlock(phone);
    await confirmButton(page).click();
    await touchSensor(page);
    await pressButton(page, 'Close');
    await goBack(page);
    await openSwap(page);
    // The form was left and opened anew, so the coin to pay with has to be chosen again.
    await chooseCoin(page, 'pay', 'usdt', CoinType.ETH_USDT);
    // Set before the amount is typed and before the block, so that the repeated answer dates from
    // the time when the transaction was pending. After mine() the application has to notice the
    // change by other means.
    await freezeAllowances(page);
    await page.getByTestId('amount_text_input').last().fill(amount);
    // Presses the same step that has just been signed. The form has to wait for the pending
    // transaction instead of asking for another signature.
    await page.getByText(name).click();
    await page.getByText('Waiting for the network').waitFor();
    await picture(page, 'approval-awaited');
    await mine();
  };
  // This approval is for the 200 typed above. The form asks for 150 when it is opened again, which
  // 200 covers, so the swap can go on once the block is there.
  await page.getByText('Approve USDT first').click();
  await page.getByRole('checkbox').last().click();
  await signTwice('150', 'Approve USDT first');
  await page.getByTestId('swap_confirm').waitFor();
  // Three transactions: the first approval, the swap and the second approval. A duplicate approval
  // would make it 0x4.
  expect(await askNode<string>(phone, 'eth_getTransactionCount', address, 'latest')).toBe('0x3');
  await page.unroute('**/swap');
  await goBack(page);

  // Once the old one has ended, there has to be a new one, which the providers' node doesn't know yet.
  await page.getByTestId('amount_text_input').last().fill('300');
  // An allowance of 200 is left, and 300 is more. USDT refuses to change an allowance from one
  // nonzero value to another, so it has to be set to zero first.
  await page.getByText('Revoke old approval first').click();
  await signTwice('300', 'Revoke old approval first');
  // Nothing is expected to change here, so there is nothing to poll for. The pause gives the
  // outdated allowance time to do harm before the real answers return, and the new approval must
  // still be open afterwards.
  await page.waitForTimeout(3 * SECOND);
  await page.unroute('**/swap');
  await page.getByRole('checkbox').last().click();
  await page
    .getByText(/Tidepool/)
    .last()
    .waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});

/**
 * An address is 20 bytes, thus 40 hex digits. Without its 0x, it gets 24 zeros in front to fill a
 * word of 64. It may stand below its use, because the test's body runs only after the file has
 * been evaluated.
 */
const toWord = (address: string) => address.slice(2).toLowerCase().padStart(64, '0');

// The application can't know here if the payment went out, though it did. The test checks that it
// neither offers to pay again nor calls the swap failed, and that the provider is paid exactly
// once.
test('a card pays a swap once, also when replies get lost', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services } = phone;
  const { address } = await addSetUpCard(page, [
    { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH', decimals: 18 },
    { coinType: CoinType.ETH_USDT, name: 'Tether USD', symbol: 'USDT', decimals: 6 },
  ]);
  await services.fund({ chain: 'ETH', address, amount: '2' });
  // The Ether was added outside the application, so it is loaded again to show the balance.
  await page.reload();
  await openSwap(page);
  await page.getByTestId('amount_text_input').last().fill('0.25');
  await page.getByTestId('swap_provider').click();
  await page.getByTestId('swap_provider_LANTERN').click();
  await picture(page, 'card-offer');

  // The offer has expired.
  const refusals = [{ field: 'getSwapV2', message: 'Quote expired' }];
  // Just the first order is refused, so the next press of the same button gets through.
  await services.fail({ path: '/swap', contains: 'getSwapV2', refusals, times: 1 });
  await page.getByTestId('swap_button').click();
  await page.getByText('The swap wasn’t placed').waitFor();
  await picture(page, 'card-refused');
  await pressButton(page, 'Got it');
  await pressAgain(page.getByTestId('swap_button'));
  await page.getByTestId('swap_confirm').waitFor();
  await picture(page, 'card-confirm');
  await page.getByRole('checkbox').last().click();
  await page.getByTestId('swap_confirm').click();
  // Taken before the payment, to compare the recipient that the card shows with the one that the
  // backend has ordered.
  const { providerAddress } = (await lastOrder(phone)).payload;
  await confirmButton(page).click();
  await touchSensor(page);
  const [amount, recipient] = await readQuestion(page);
  // Only the card's text is turned into lower case. The comparison needs the address in the log to
  // be in lower case already.
  expect([amount, recipient?.toLowerCase()]).toEqual(['0.25 ETH', `to ${providerAddress}`]);

  // The node accepts the payment, but the response is lost.
  await services.fail({ path: '/proxy', contains: 'eth_sendRawTransaction', dropAnswer: true });
  // The name is cut short on purpose of matching: it also occurs in eth_getTransactionByHash,
  // eth_getTransactionReceipt and eth_getTransactionCount. So the application can't look the
  // payment up either, and the result stays unknown.
  await services.fail({ path: '/proxy', contains: 'eth_getTransaction', drop: true });
  await pressCard(page, 'press');
  // The form is empty even before the result is known.
  await expect.poll(() => page.getByTestId('amount_text_input').last().inputValue()).toBe('');
  const unclear = page.getByText('We can’t tell if it was sent', { exact: true });
  // Looks once, without waiting: the form must have been emptied before the message appears, not
  // because of it.
  expect(await unclear.count()).toBe(0);
  // The message may take long, so the limit is two minutes instead of the default.
  await unclear.waitFor({ timeout: 120_000 });
  // The list of swaps, which it is said to look at, needs to know the payment.
  await expect.poll(async () => (await lastOrder(phone)).eventType).toBe('tx_sent');
  await services.reset();
  await pressButton(page, 'Close');
  await page.getByText(/Check your swaps before you pay again/).waitFor();
  await picture(page, 'card-unclear');
  // With the confirm button still there, the same swap could be paid a second time.
  expect(await page.getByTestId('swap_confirm').count()).toBe(0);
  await page.getByTestId('swap_leave').click();
  await page.getByTestId('swap_orders').click();
  // Nothing says that a paid swap has failed, only because its state isn't known at the moment.
  await services.fail({ path: '/swap', contains: 'getSwapOrder(', status: 503 });
  await page.getByTestId('swap_order').click();
  await page.getByRole('status').getByText('This couldn’t be refreshed.').waitFor();
  await picture(page, 'card-old-order');
  // "Got it" closes the notice of a refused swap earlier in this test. Its absence shows that no
  // such notice covers the order.
  expect(await page.getByRole('button', { name: 'Got it' }).count()).toBe(0);
  // Exactly one payment arrived. None would give 0, and a second one 0.5 Ether.
  expect(await etherOf(phone, providerAddress)).toBe(parseEther('0.25'));
  expect(phone.errors).toEqual([]);
  await phone.close();
});

// There is plenty of USDT, but 0.000001 Ether doesn't cover the network fee, so the form has to
// offer a way to get Ether without losing what was typed.
test('who has too little Ether to swap a token is led to some, and back to the form', async () => {
  const { page, errors, close } = await openFundedWallet('0.000001', '500');
  await openSwap(page);
  await page.getByTestId('swap_turn').click();
  await chooseCoin(page, 'pay', 'usdt', CoinType.ETH_USDT);
  await page.getByTestId(`swap_add_${CoinType.ETH_USDT}`).click();
  await page.getByTestId('swap_pay_address').filter({ hasText: '500 USDT' }).waitFor();
  // A locator finds its element anew at each use, so this one still works after the form was left
  // and shown again.
  const amount = page.getByTestId('amount_text_input').last();
  await amount.fill('200');
  await page.getByTestId('swap_provider').click();
  await page.getByTestId('swap_provider_LANTERN').click();
  await page.getByTestId('swap_button').getByText('Swap', { exact: true }).click();
  const lead = page.getByRole('alertdialog').getByRole('button', { name: 'Receive ETH' });
  await lead.waitFor();
  await picture(page, 'little-ether');
  // A double press must open a single sheet. If there were two, one would stay after "done", and
  // the wait for the copy button to go away would fail.
  await pressTwice(lead);
  await page.getByTestId('done').click();
  await page.getByTestId('receive_copy').waitFor({ state: 'detached' });
  await picture(page, 'little-ether-back');
  expect(await amount.inputValue()).toBe('200');
  expect(errors).toEqual([]);
  await close();
});

test('a swap whose payment never left isn’t called paid, and the next one takes its place', async () => {
  const phone = await openFundedWallet('2');
  const { page, services, address } = phone;
  await openSwap(page);
  const amount = page.getByTestId('amount_text_input').last();
  // The steps from the offer to the signature, shared by the payment that fails and the one that
  // succeeds. It ends at the touch sensor, because what follows differs.
  const pay = async () => {
    await page.getByTestId('swap_provider').click();
    await page.getByTestId('swap_provider_LANTERN').click();
    await page.getByTestId('swap_button').click();
    await page.getByRole('checkbox').last().click();
    await page.getByTestId('swap_confirm').click();
    await confirmButton(page).click();
    await touchSensor(page);
  };
  // Nobody knows yet what it brings.
  await services.fail({ path: '/swap', contains: 'getQuotesV2', status: 503, times: 1 });
  // Typed after the fault is set, so that the first request for quotes meets it. The fault holds
  // for one request, and the later steps get real offers.
  await amount.fill('0.25');
  await page.getByTestId('swap_get_amount').getByText('–').waitFor();
  await picture(page, 'no-prices');

  // Without a number of times, this holds until the reset, so retries fail as well and the payment
  // never reaches the chain.
  await services.fail({ path: '/proxy', contains: 'eth_sendRawTransaction', status: 503 });
  // The first report of the payment to the swap backend is refused, too, so the order's state
  // can't rest on that report.
  await services.fail({ path: '/swap/log', contains: 'tx_sent', status: 503, times: 1 });
  await pay();
  await pressButton(page, 'Try again');
  // The button is back, so the second attempt has failed as well. Closing earlier would interrupt
  // it.
  await page.getByRole('button', { name: 'Try again', exact: true }).waitFor();
  await pressButton(page, 'Close');
  await services.reset();
  await page.getByTestId('swap_leave').click();
  await page.getByTestId('swap_orders').click();
  await page.getByTestId('swap_order').getByText('We can’t tell if it was sent').waitFor();
  await picture(page, 'orders-unclear');
  await page.getByTestId('swap_order').click();
  await page.getByText('You pay', { exact: true }).last().waitFor();
  await picture(page, 'order-unclear');
  // Two steps back: from the order to the list, then from the list to the form.
  await goBack(page);
  await goBack(page);

  await amount.fill('0.25');
  // The first payment never arrived, so the address still has no transaction and this one takes
  // the same place in its sequence. From then on the first can't be mined any more, which is why
  // its order ends as failed.
  await pay();
  await page.getByTestId('tx_send_done_btn').click();
  await page.getByTestId('swap_view_order').click();
  await page.getByText('Arrived', { exact: true }).waitFor();
  await goBack(page);
  await page.getByTestId('swap_orders').click();
  await page.getByTestId('swap_order').getByText('Failed', { exact: true }).waitFor();
  await picture(page, 'orders-failed');
  // Both orders stay in the list, though the chain has just one transaction, as the count of 0x1
  // below shows.
  expect(await page.getByTestId('swap_order').count()).toBe(2);
  expect(await askNode<string>(phone, 'eth_getTransactionCount', address, 'latest')).toBe('0x1');
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a failed order sends nobody to the provider for a payment that the chain, once it answers, calls failed, too', async () => {
  const phone = await openFundedWallet('2');
  const { page, services, address } = phone;
  await openSwap(page);
  await chooseCoin(page, 'get', 'usdt', CoinType.ETH_USDT);
  await page.getByTestId(`swap_add_${CoinType.ETH_USDT}`).click();
  await page.getByTestId('amount_text_input').last().fill('0.25');
  await page.getByTestId('swap_provider').filter({ hasText: 'Tidepool' }).waitFor();
  await page.getByTestId('swap_button').click();
  await page.getByRole('checkbox').last().click();
  await page.getByTestId('swap_confirm').click();
  await page.getByText('Confirm transaction').waitFor();
  // Holds the block back, so that the payment is sent but has no result yet when the application
  // is closed.
  const mine = await delayBlock(phone);
  await confirmButton(page).click();
  await touchSensor(page);
  await page.getByTestId('tx_send_done_btn').waitFor();
  // The application is closed before the block, and the price falls.
  await page.goto('about:blank');
  // Has to come before mine(): the payment then meets the lower price in its block, and the swap
  // fails on the chain.
  await services.loseInSwaps({ chain: 'ETH', address, fall: 30 });
  await mine();
  // The backend's state is changed on its way to the page. The quotation marks are part of the
  // search, so longer words that contain it stay as they are.
  await page.route('**/swap', async route => {
    const response = await route.fetch();
    return route.fulfill({ response, body: (await response.text()).replaceAll('"InProgress"', '"Failed"') });
  });
  // All requests to the node fail until the reset. The application knows the order as failed but
  // not what became of the payment, and in that state it advises to ask the provider.
  await services.fail({ path: '/proxy', status: 503 });
  await page.goto(inject('appUrl'));
  await openSwap(page);
  await pressButton(page, 'Your swaps');
  await page.getByText(/→\sUSDT/).click();
  const advice = page.getByText(/ask the provider for it/);
  // The advice has to be seen first. Otherwise the wait for its absence would succeed before it
  // was ever shown.
  await advice.waitFor();
  await services.reset();
  await advice.waitFor({ state: 'detached' });
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test('a falling price and a taxed token are told as such, and there is a way out of both', async () => {
  const phone = await openFundedWallet('2');
  const { page, services, address } = phone;
  const lose = (loss: { fall?: number; tax?: number }) =>
    services.loseInSwaps({ chain: 'ETH', address, ...loss });
  const swap = page.getByTestId('swap_button');
  // Used after each obstacle to show that an order is possible again: the confirmation appears.
  // Nothing is signed anywhere in this test.
  const order = async () => {
    await pressAgain(swap);
    await page.getByTestId('swap_confirm').waitFor();
  };
  await openSwap(page);
  await chooseCoin(page, 'get', 'usdt', CoinType.ETH_USDT);
  await page.getByTestId(`swap_add_${CoinType.ETH_USDT}`).click();
  await page.getByTestId('amount_text_input').last().fill('0.25');
  await page.getByTestId('swap_provider').filter({ hasText: 'Tidepool' }).waitFor();
  const offered = page.getByTestId('swap_get_amount');
  // Kept from before the fall, so that a change of the offer can be recognized.
  const first = await offered.innerText();
  await lose({ fall: 5 });
  // Nobody is told of new prices that aren't there.
  await services.fail({ path: '/swap', contains: 'getQuotesV2', delay: 12 * SECOND, times: 1 });
  // The quotes are held back for 12 seconds, so the alert has to ask for patience and must not
  // announce new prices.
  await swap.click();
  await closeAlert(page, /Try again in a moment/);
  // The delayed quotes arrive some time after the alert, so this has to poll.
  await expect.poll(() => offered.innerText()).not.toBe(first);
  const second = await offered.innerText();
  await lose({ fall: 10 });
  await pressAgain(swap);
  await page.getByText(/Check the new prices/).waitFor();
  // Reads once, without polling: when the message speaks of new prices, they must already be on
  // the screen.
  expect(await offered.innerText()).not.toBe(second);
  await picture(page, 'fallen');
  await pressButton(page, 'Got it');
  await order();

  // It falls on while the order is looked at, and the node doesn't say so at once.
  await lose({ fall: 20 });
  // Two failed estimates hide the fall at first, so it comes to light only after the order has
  // been confirmed.
  await services.fail({ path: '/proxy', contains: 'eth_estimateGas', status: 503, times: 2 });
  await page.getByRole('checkbox').last().click();
  await page.getByTestId('swap_confirm').click();
  await closeAlert(page, /This transaction would fail/);
  await page.getByText('This price has expired. You haven’t paid anything.').waitFor();
  await picture(page, 'expired');
  await pressButton(page, 'Get a new price');
  await order();
  await goBack(page);

  // The default slippage doesn't leave room for a loss of 10. The 12% entered below does, and the
  // order goes through.
  await lose({ tax: 10 });
  await pressAgain(swap);
  await page.getByText(/takes a tax on each trade, allow more slippage/).waitFor();
  await picture(page, 'taxed');
  await pressButton(page, 'Got it');
  await page.getByTestId('swap_slippage').click();
  await page.getByTestId('swap_slippage_input').fill('12');
  await page.getByTestId('swap_slippage_ok').click();
  await page.getByTestId('swap_slippage').getByText('12%').waitFor();
  await order();
  expect(phone.errors).toEqual([]);
  await phone.close();
});
