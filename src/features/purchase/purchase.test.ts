/** Orders coins from the simulated service, which rejects the same requests as a real one. */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { openTestWallets, PHONE } from '@/chains/testing';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { network } from '@/platform/network';
import { findPurchaseNetworkInfo } from '@/services/purchase/orderData';
import { getPurchaseService } from '@/services/purchase/purchaseService';
import { commonActions } from '@/state/common';
import { selectCurrentCardId } from '@/state/currentCard';
import { store } from '@/state/store';
import { ObjectUtils } from '@/utils/objects';
import { purchaseFormActions } from './purchaseFormActions';
import { servePurchases } from './purchaseSagas';

const wallets = openTestWallets();
const form = () => store.getState().exchange;
const common = () => store.getState().common;
/**
 * The part of a quote request that useQuotes adds to the form's values, fixed here so that no
 * identity or network lookup is involved.
 */
const person = { userId: 'somebody', clientIp: '0.0.0.0', initial: false };
const onClickNoSupportedCoinsModal = () => {};

/**
 * Filled in by beforeAll, so it may be read only inside the tests, not while they are being
 * declared.
 */
const solana = { address: '' };

beforeAll(async () => {
  // There is no browser here that could check this.
  vi.spyOn(network, 'isReachable').mockResolvedValue(true);
  // The navigator module, which normally starts the sagas, isn't imported here. Without this call
  // the dispatched requests would go unanswered.
  servePurchases();
  await wallets.open(PHONE, CoinType.ETH);
  solana.address = (await wallets.open(PHONE, CoinType.SOL)).address;
});
// All tests share one store and one simulated service, so failures that were set up and form
// values must not carry over.
beforeEach(async () => {
  await wallets.services.reset();
  store.dispatch(purchaseFormActions.resetOrder());
  store.dispatch(purchaseFormActions.resetExchangeAmounts());
  store.dispatch(purchaseFormActions.setupTo(''));
});

/**
 * Resolves when the initial load has left `quotedPay` at '0'. Tests that ask for offers afterwards
 * therefore don't race with that load. The limit is 10 seconds because some tests slow the service
 * down.
 */
async function open(): Promise<void> {
  const begin = { defaultCoinType: CoinType.SOL, onClickNoSupportedCoinsModal };
  store.dispatch(purchaseFormActions.fetchLocalFiatName());
  store.dispatch(purchaseFormActions.fetchLocalFiatSymbol());
  store.dispatch(purchaseFormActions.initialBuyCoin(begin));
  await vi.waitFor(
    () => expect({ ...form(), ...common().modalContent }).toMatchObject({ quotedPay: '0' }),
    10_000,
  );
}

/** The same request that the form makes. */
function ask(pay: string): void {
  const { from, to } = form();
  if (!from || !to) throw new Error('the form is not open');
  // The amount has to be in the form before the request, since an answer for any other amount is
  // discarded.
  store.dispatch(purchaseFormActions.setPay(pay));
  store.dispatch(purchaseFormActions.getQuote({ from, to, pay, ...person }));
}

test.each([20, 2000])('the form is free again when the service answers within %i ms', async delay => {
  // Each request waits for half of the named time, so two in a row stay near the total: 10 ms each
  // for 20, and 1000 ms each for 2000.
  await wallets.services.fail({ path: '/purchase', delay: delay / 2 });
  await open();
  // The loading overlay would be visible by now.
  await new Promise(resolve => setTimeout(resolve, 500));
  expect(common().isLoading).toBe(false);
  expect(form()).toMatchObject({ from: { symbol: 'USD' }, to: { coinType: CoinType.SOL }, fiatSymbol: '$' });
  // XTS is the ISO 4217 code reserved for testing, so nobody can pay with it.
  expect(form().fiatList.map(({ symbol }) => symbol)).not.toContain('XTS');
});

test('an added token isn’t sold under the symbol of a better-known one', async () => {
  await open();
  // Repeating the byte 20 times gives 40 hex digits, the length of an EVM contract address.
  const addedTo = (mainCoin: CoinType) => getTokenType(mainCoin, `0x${'77'.repeat(20)}`);
  const offers = [
    ['USDT', CoinType.ETH_USDT],
    ['USDT', addedTo(CoinType.ETH)],
    ['ETH', addedTo(CoinType.ETH)],
    // Vendors have its former name.
    ['USDT0', CoinType.MATIC_USDT],
    ['USDT', addedTo(CoinType.MATIC)],
  ] as const;
  // Only the two built-in tokens are found. The added ones share a symbol and a network with a
  // real coin, yet have another contract, and buying under that symbol would deliver something
  // else.
  expect(offers.map(([symbol, coinType]) => !!findPurchaseNetworkInfo(symbol, coinType))).toEqual([
    true,
    false,
    false,
    true,
    false,
  ]);
});

test.each([
  ['nobody who has left the form', true, false],
  ['somebody who still waits for it', false, true],
])('a failure is told to %s', async (_, hasLeft, isTold) => {
  const getLists = vi.spyOn(getPurchaseService(), 'getLists');
  // The delay of 300 ms leaves time to leave the form while the request is still on its way.
  await wallets.services.fail({ path: '/purchase', delay: 300, status: 500 });
  store.dispatch(purchaseFormActions.initialBuyCoin({ onClickNoSupportedCoinsModal }));
  // The form must not be left before the request has started, or the test would pass without a
  // late failure ever arriving.
  await vi.waitFor(() => expect(getLists).toHaveBeenCalled());
  if (hasLeft) store.dispatch(purchaseFormActions.resetExchangeAmounts());
  // The promise rejects by design; allSettled waits for it without throwing.
  await Promise.allSettled([getLists.mock.results[0]?.value]);
  // The loading overlay stays for a moment.
  await new Promise(resolve => setTimeout(resolve, 700));
  expect([!!form().message, common().isLoading]).toEqual([isTold, false]);
  getLists.mockRestore();
});

test('only offers for the current input are shown', async () => {
  await open();
  // Holds back only requests that contain the amount 100, so the answer to the first question
  // arrives after the answer to the second.
  await wallets.services.fail({ path: '/purchase/quotes', contains: '"100"', delay: 300 });
  ask('100');
  ask('200.50');
  await vi.waitFor(() => expect(form().quotedPay).toBe('200.50'));
  const amounts = form().exchangeList.map(({ payoutAmount }) => Number(payoutAmount));
  // The copy is needed because sort changes the array in place. The form relies on this descending
  // order when it takes the first offer as the best.
  expect(amounts).toEqual([...amounts].sort((a, b) => b - a));

  // The amount was changed after the request.
  const getQuote = vi.spyOn(getPurchaseService(), 'getQuote');
  ask('100');
  store.dispatch(purchaseFormActions.setPay('300'));
  await getQuote.mock.results[0]?.value;
  // Lets the saga deal with the answer before the form is checked; otherwise an unwanted update
  // could come just after the assertion.
  await new Promise(setImmediate);
  // The answer for 100 was dropped since the field holds 300 by then, and the earlier quote stays
  // in place.
  expect(form().quotedPay).toBe('200.50');

  const euro = ObjectUtils.checkNotNil(
    form().fiatList.find(({ symbol }) => symbol === 'EUR'),
    'no euro',
  );
  store.dispatch(purchaseFormActions.setupFrom(euro));
  // Checked without waiting: changing the currency has to clear the offers at once, because their
  // payouts were for the old one.
  expect(form()).toMatchObject({ exchangeList: [], selectedExchange: undefined });
});

test('a chosen offer stays, though those after it can’t be loaded', async () => {
  await open();
  ask('150');
  await vi.waitFor(() => expect(form().quotedPay).toBe('150'));
  const offer = ObjectUtils.checkNotNil(form().exchangeList[0], 'no offer');
  store.dispatch(purchaseFormActions.setSelectedExchange(offer));
  await wallets.services.fail({ path: '/purchase/quotes', status: 503 });
  // Repeats the question for the same amount, as the form does when the user comes back to it.
  ask('150');
  await vi.waitFor(() => expect(form().hasQuoteFailed).toBe(true));
  // The list is emptied by the failure, but the choice must survive, since the payment depends on
  // it.
  expect(form()).toMatchObject({ selectedExchange: offer, exchangeList: [] });
});

test.each([
  ['5', '40002'],
  ['90000', '40003'],
])('%s dollars are refused with a reason', async (pay, err_code) => {
  await open();
  ask(pay);
  // Exchange reads this field to show the reason at the amount panel.
  await vi.waitFor(() => expect(form().fiatErrorExchange).toMatchObject({ err_code }));
});

test('invalid offers are dropped, and a valid one keeps its amount with the last zeros', async () => {
  const offer = { vendor: 'BANXA', apiName: 'Banxa', payoutAmount: '0.80000000' };
  // Three ways to be invalid: an amount that overflows to Infinity as a number, an unknown vendor,
  // and an entry that is no object.
  const wrong = [{ ...offer, payoutAmount: '1e999999' }, { ...offer, vendor: 'NOBODY' }, null];
  const body = { data: { offers: [...wrong, offer], error: null } };
  await wallets.services.fail({ path: '/purchase/quotes', status: 200, body, times: 1 });
  // The reply is prepared, so the content of the request doesn't matter. The amount stays a
  // string: as a number, 0.80000000 would lose its zeros.
  expect(await getPurchaseService().getQuote({} as never)).toEqual({ offers: [offer] });
});

test('numbers in place of texts are read, in offers and in errors', async () => {
  // Prepares a reply for a single request and returns what the service makes of it, so that
  // successive calls don't affect each other.
  const answer = async (data: object) => {
    await wallets.services.fail({ path: '/purchase/quotes', status: 200, body: { data }, times: 1 });
    return getPurchaseService().getQuote({} as never);
  };
  const offer = { vendor: 'BANXA', apiName: 'Banxa', payoutAmount: '0.8', quote_id: 42, payment_id: 6030 };
  expect((await answer({ offers: [offer] })).offers).toMatchObject([{ quote_id: '42', payment_id: '6030' }]);
  const error = { err_code: 40002, value: 50, vendor: 'Banxa' };
  // Null offers become an empty list. Only the code is turned into text, while `value` stays the
  // number 50.
  expect(await answer({ offers: null, error })).toEqual({
    offers: [],
    error: { ...error, err_code: '40002' },
  });
});

test('an order names the recipient’s address, and opens its own page', async () => {
  await open();
  ask('150.50');
  await vi.waitFor(() => expect(form().exchangeList).toHaveLength(3));
  const { from, to, exchangeList } = form();
  const moonPay = exchangeList.find(({ vendor }) => vendor === 'MOONPAY');
  if (!from || !to || !moonPay) throw new Error('there is no offer');
  // Selects the payout address from the wallet, which the order then has to name.
  store.dispatch(purchaseFormActions.setToAddressList({ coin: to.coinType }));
  const { payoutAddress = '' } = form();
  expect(payoutAddress).toBe(solana.address);
  const order = {
    payoutAddress,
    from,
    to,
    get: moonPay.payoutAmount,
    pay: '150.50',
    selectedExchange: moonPay,
  };
  store.dispatch(purchaseFormActions.createOrder(order));
  await vi.waitFor(() => expect(form().checkoutUrl).toMatch(/order=/));
  // Looks at what was really sent: the amount must keep its last zero, and the network and vendor
  // codes must belong to Solana.
  const [request] = await wallets.services.requests('/purchase/orders');
  expect(request?.body).toMatchObject({
    params: {
      wallet_address: solana.address,
      fiat_amount: '150.50',
      quote_id: '',
      network: 'Solana',
      vendor_params: { name: 'moonpay', code: 'moonpay-solana' },
    },
  });

  // If the user has left, a late payment page must not open.
  await wallets.services.fail({ path: '/purchase/orders', delay: 1000 });
  store.dispatch(commonActions.dismissModal());
  store.dispatch(purchaseFormActions.createOrder(order));
  // A new order clears the previous page address immediately, so the old payment page can't be
  // taken for the new one.
  expect(form().checkoutUrl).toBeUndefined();
  // The callback that cancels the order is used only after the loading overlay is up, so the test
  // waits for that first.
  await vi.waitFor(() => expect(common().isLoading).toBe(true));
  common().cancelLoadingCallback?.();
  // Outlasts the delay of the answer, which was requested before this wait began, so a late page
  // address would be seen by now.
  await new Promise(resolve => setTimeout(resolve, 1000));
  expect(form().checkoutUrl).toBeUndefined();
  expect(common().isLoading).toBe(false);
});

test('hidden addresses aren’t offered', async () => {
  const cardId = selectCurrentCardId(store.getState()) ?? '';
  const hide = (isHidden: boolean) =>
    getWalletRepository().updateSameNetworkAddressesHidden(cardId, CoinType.SOL, 0, isHidden);
  // The addresses are read anew by the next dispatch, so hiding the only one leaves neither a list
  // nor a payout address.
  hide(true);
  store.dispatch(purchaseFormActions.setToAddressList({ coin: CoinType.SOL }));
  expect(form()).toMatchObject({ toAddressList: [], payoutAddress: undefined });
  // Shows the address again, so that the hidden state doesn't stay behind in the shared wallet.
  hide(false);
});
