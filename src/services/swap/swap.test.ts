/*
 * Runs the swap code against one simulated backend, started before the first test and closed after
 * the last. Tests that need odd answers queue a canned body or refusals through `services.fail`,
 * call the real function, and check its result or the requests that the simulator recorded. As the
 * simulator is shared, canned bodies are limited to one use and refusals are cleared with `reset`.
 * The offer tests at the end send nothing: they map a handmade offer and check the figures derived
 * from it.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { type ExchangeAllowances, fetchAllowances, findAllowance } from './allowances';
import {
  ExchangeSearchCurrencyMapper,
  fetchSupportedCurrencies,
  GqlCurrencyMapper,
  searchCurrencies,
} from './currencies';
import { fetchOrders } from './orders';
import { ExchangeQuoteMapper, fetchQuotes, type GqlQuote, GqlSlippageMapper } from './quoteRequests';
import {
  checkLimitAmountError,
  type ExchangeProviderInfo,
  ExchangeRateType,
  getFeeOnTop,
  getLeastToAmount,
  isPromiseKept,
  isSlippageHigh,
} from './quotes';
import { createSwapOrder } from './swapOrder';

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

// Unknown pairs have to give undefined, not a coin of the same symbol: ETH on 'nowhere' isn't
// Ethereum's. The USDT address is in upper case, so the lookup must ignore case.
test.each([
  ['kinesis', 'KAG', undefined, CoinType.KAG],
  ['kinesis', 'KAU', undefined, CoinType.KAU],
  ['kinesis', 'XAU', undefined, undefined],
  ['polygon', 'MATIC', undefined, CoinType.MATIC],
  ['arbitrum', 'ETH', undefined, CoinType.ARETH],
  ['bitcoin', 'BTC', undefined, CoinType.BTC86],
  ['ethereum', 'USDT', getTokenAddress(CoinType.ETH_USDT).toUpperCase(), CoinType.ETH_USDT],
  ['nowhere', 'ETH', undefined, undefined],
])('on %s, %s (%s) is %s', (network, symbol, tokenAddress, coinType) => {
  expect(ExchangeSearchCurrencyMapper.findCoinType(network, symbol, tokenAddress)).toBe(coinType);
  // The way back must give the same network and symbol, or a coin that was found couldn't be
  // requested again. Rows without a coin have nothing to map back, and the token row is checked in
  // one direction only.
  if (coinType && !tokenAddress)
    expect(GqlCurrencyMapper.fromCurrency(coinType, symbol, '')).toMatchObject({ network, symbol });
});

test('hundreds of coins are requested in parts, and each gets its own result', async () => {
  // Even positions repeat the main coin, odd ones are made-up tokens such as SOL:1. Results
  // therefore can't be matched by coin type alone without keeping duplicates apart.
  const coins = Array.from({ length: 401 }, (_, index) => ({
    coinType: index % 2 ? `${CoinType.SOL}:${index}` : CoinType.SOL,
    symbol: 'SOL',
    name: '',
  }));
  const evmToken = { coinType: CoinType.ETH_USDT, symbol: 'USDT', name: '' };
  const answers = await fetchSupportedCurrencies([...coins, evmToken]);
  // The EVM token was passed last but is answered first. The three values belong to it, to SOL and
  // to the made-up SOL:1.
  expect(answers.slice(0, 3).map(({ isSupported }) => isSupported)).toEqual([true, true, false]);
  expect(answers.slice(1).map(({ currency }) => currency)).toEqual(coins);
  // Read before the search below, which sends a request to the same path and would add to the
  // sizes.
  const sizes = (await services.requests('/swap')).map(
    ({ body }) => (body as { variables: { arg: { currencies: unknown[] } } }).variables.arg.currencies.length,
  );
  // The default sort compares numbers as text, which still puts 1 before 200. The sizes add up to
  // 401, one less than the 402 coins passed in.
  expect(sizes.sort()).toEqual([1, 200, 200]);
  expect((await searchCurrencies('tether')).map(({ coinType }) => coinType)).toContain(CoinType.ETH_USDT);
});

test.each([' ', ', ', '\n'])(
  'a recovery phrase in the search for coins stays on the phone (%j)',
  async between => {
    const words =
      'giraffe zebra walnut lobster tornado kangaroo umbrella pudding syrup oyster jaguar pelican';
    await searchCurrencies(words.replaceAll(' ', between));
    // Four of the twelve words leave the phone, joined by single spaces whatever separated them
    // before.
    expect((await services.requests('/swap')).at(-1)?.body).toMatchObject({
      variables: { arg: 'giraffe zebra walnut lobster' },
    });
  },
);

test('an order with empty fields is found, and so is its payment', async () => {
  const side = { symbol: 'ETH', value: '1', network: 'ethereum', address: null, coinType: CoinType.ETH };
  const order = { id: 7, pay: side, receive: side, txHash: '0x1', timestamp: 1, status: null };
  // A missing provider and a nameless one both end as an empty name, so neither may cost the order
  // its place in the list.
  const getSwapOrderList = [
    { ...order, providerInfo: null },
    { ...order, providerInfo: { name: '' } },
  ];
  // Status 200 makes this a normal answer with a chosen body, not a failure. It's used once, so
  // later tests get the simulator's own answers.
  await services.fail({ path: '/swap', status: 200, body: { data: { getSwapOrderList } }, times: 1 });
  const orders = await fetchOrders('digest');
  expect(orders.map(({ orderInfo }) => orderInfo.txId)).toEqual(['0x1', '0x1']);
});

test('an order with only an address and a tag is valid', async () => {
  const tx = { from: null, to: 'rDeposit', value: null, gas: null, gasPrice: null, data: null };
  const getSwapV2 = { providerInfo: { name: 'One' }, fromAmount: '2', toAmount: 1, tx, payinExtraId: 7 };
  await services.fail({ path: '/swap', status: 200, body: { data: { getSwapV2 } }, times: 1 });
  // The cast lets a quote with only three fields pass the type check. The numeric tag 7 must come
  // out as text.
  expect(await createSwapOrder({ quoteId: '1', fromCurrency: {}, toCurrency: {} } as never)).toMatchObject({
    transaction: { to: 'rDeposit' },
    payinExtraId: '7',
  });
});

test('a needed approval is kept when the allowance can’t be read', async () => {
  const approveTransaction = { to: '0x1', data: '0x095ea7b3' };
  // Here `approve: null` stands for the allowance that can't be read.
  const getAllowanceInfoV2 = [
    { approve: null, approveTransaction, provider: 'ONE', providerInfo: { name: 'One' } },
  ];
  await services.fail({ path: '/swap', status: 200, body: { data: { getAllowanceInfoV2 } }, times: 1 });
  expect((await fetchAllowances(['1'])).infos).toMatchObject([{ approveTransaction }]);
});

test('a provider that fails costs nobody the others’ offers, and its allowance is unknown', async () => {
  const currency = (coinType: CoinType, symbol: string) => ({ coinType, symbol, name: symbol });
  const fromAddress = `0x${'1'.repeat(40)}`;
  const ask = () =>
    fetchQuotes({
      fromCurrency: currency(CoinType.ETH_USDT, 'USDT'),
      toCurrency: currency(CoinType.ETH, 'ETH'),
      fromAmount: '200',
      rateType: ExchangeRateType.Floating,
      fromAddress,
      toAddress: fromAddress,
    });
  // Asked before anything is refused, so it holds the full list that later answers are compared
  // with.
  const all = await ask();
  const names = all.map(({ provider }) => provider);
  // Has no limit of uses, so the refusals last until `reset`. They apply to requests that contain
  // the field, so refused quotes don't disturb allowances.
  const refuse = (field: string, providers: string[]) =>
    services.fail({
      path: '/swap',
      contains: field,
      refusals: providers.map(coin => ({ field, coin, message: 'no answer' })),
    });
  await refuse('getQuotesV2', ['TIDEPOOL']);
  expect((await ask()).map(({ provider }) => provider)).toEqual(names.filter(name => name !== 'TIDEPOOL'));
  await services.reset();
  await refuse('getQuotesV2', names);
  // When nobody is left to answer, the request fails with the providers' message instead of
  // returning an empty list, which would look like no offers.
  await expect(ask()).rejects.toThrow('no answer');

  const find = (allowances: ExchangeAllowances, key: string) =>
    findAllowance(allowances, { provider: '', providerInfo: { providerKey: key } as ExchangeProviderInfo });
  const quoteIds = all.map(({ quoteId }) => quoteId);
  expect(find(await fetchAllowances(quoteIds), 'none')).toBeUndefined();
  await refuse('getAllowanceInfoV2', ['TIDEPOOL']);
  const told = await fetchAllowances(quoteIds);
  // `findAllowance` throws directly, hence the wrapper. Undefined would be wrong here, as that is
  // the result for a provider missing from a complete answer.
  expect(() => find(told, 'TIDEPOOL')).toThrow('No answer');
  expect(find(told, 'LANTERN')).toBeTruthy();
  await services.reset();
});

describe('a swap offer', () => {
  const currency = { coinType: CoinType.ETH, symbol: 'ETH', name: 'Ethereum' };
  const offer: GqlQuote = {
    quoteId: '1',
    provider: 'ONE',
    providerInfo: { name: 'One', isCampaignOnGoing: true },
    toAmount: '100',
    feeInfo: { type: 'tx', fee: '0.001', crossChainFee: '0.002' },
    exchangeLimit: { minFromAmount: '0.5', maxFromAmount: '0' },
    slippage: '0.5',
  };
  // An undefined value in `change` replaces the offer's own, which is how tests remove the
  // slippage.
  const map = (
    change: Partial<GqlQuote>,
    editingSlippage = '',
    rateType = ExchangeRateType.Floating,
    fromAmount = '2',
  ) =>
    ExchangeQuoteMapper.fromGql(
      { ...offer, ...change },
      { fromCurrency: currency, toCurrency: currency, fromAmount, editingSlippage, rateType },
      { feeFiatExchangeRate: '2000' },
    );

  test('shows its costs and the least amount received', () => {
    const quote = map({});
    // (0.001 + 0.002) × 2000 = 6.
    expect(quote.feeInfo).toMatchObject({ fee: '0.001', totalFiatFee: '6', type: 'TX_FEE' });
    expect(getLeastToAmount(quote)).toBe('99.5');
    expect(map({ feeInfo: { type: 'provider', fee: '0.00000004' } }).feeInfo.fee).toBe('');
  });

  test('lists all amounts that leave beside the swapped one', () => {
    // A network fee counts: 0.001 + 0.002. A provider's fee doesn't, which leaves only the
    // cross-chain fee of 2.
    expect(getFeeOnTop(map({}))).toBe('0.003');
    expect(getFeeOnTop(map({ feeInfo: { type: 'provider', fee: '0.001', crossChainFee: '2' } }))).toBe('2');
  });

  test.each([
    ['99.5', '0.5', '', ExchangeRateType.Floating, true],
    ['99.4', '0.5', '', ExchangeRateType.Floating, false],
    // What a provider allows itself doesn't count, and the less that it asks for does.
    ['99', '50', '0.5', ExchangeRateType.Floating, false],
    ['99', '0.5', '3', ExchangeRateType.Floating, false],
    ['98', '50', '3', ExchangeRateType.Floating, true],
    ['90', '50', '', ExchangeRateType.Floating, false],
    ['90', undefined, '', ExchangeRateType.Floating, false],
    ['96', undefined, '', ExchangeRateType.Floating, true],
    ['99', '5', '5', ExchangeRateType.Fixed, false],
    ['', '100', '100', ExchangeRateType.Floating, false],
  ])(
    'of 100, of which %s arrive, with a slippage of %s, typed %j, rate %s, keeps its promise: %s',
    (toAmount, told, typed, rate, isKept) => {
      // The smaller of the told and the allowed slippage counts, and nothing typed allows 5. Told
      // 50 and typed 3 gives 3, so at least 97 × 0.9999 = 96.9903 must arrive: 98 is enough. A
      // fixed rate allows 0, so 99 is too little. Typing 100 is capped at 50, and an empty amount
      // counts as 0.
      expect(isPromiseKept(map({ slippage: told }, typed, rate), toAmount)).toBe(isKept);
    },
  );

  // Limits are inclusive, 0 means no limit, and an empty minimum is reported before any
  // comparison.
  test.each([
    ['0.5', { minFromAmount: '0.5', maxFromAmount: '0.5' }, undefined],
    ['0.4', { minFromAmount: '0.5', maxFromAmount: '0' }, 'tooLittle'],
    ['9', { minFromAmount: '0', maxFromAmount: '8' }, 'tooMuch'],
    ['9', { minFromAmount: '', maxFromAmount: '' }, 'unknown'],
    ['9', undefined, undefined],
  ])('of %s within %j: %s', (fromAmount, exchangeLimit, error) => {
    const quote = map({ exchangeLimit }, '', ExchangeRateType.Floating, fromAmount);
    expect(checkLimitAmountError(fromAmount, quote.exchangeLimit)).toBe(error);
    expect(quote.providerInfo.displayCampaignOnGoingTag).toBe(!error);
  });

  test.each([
    ['10', '', '1', '10', '90', true],
    ['10', '0.5', '1', '10', '90', true],
    ['0.5', '3', '1', '0.5', '99.5', false],
    [undefined, '3', '1', '3', '97', false],
    [undefined, '', '1', '1', '99', false],
    [undefined, '', undefined, '', undefined, false],
  ])(
    'whose provider says %s of slippage, typed %j, default %s, shows %j',
    (slippage, typed, defaultSlippage, shown, least, isHigh) => {
      // Told comes first, then typed, then the default: typed 3 beats a default of 1 and leaves 97
      // of 100. With none of them, the least amount is unknown.
      const quote = map({ slippage, defaultSlippage }, typed);
      expect(quote.slippage).toBe(shown);
      expect(getLeastToAmount(quote)).toBe(least);
      expect(isSlippageHigh(quote)).toBe(isHigh);
    },
  );

  test('has the slippage that was typed, unless its rate is fixed', () => {
    const { Fixed, Floating } = ExchangeRateType;
    const sent = [
      ['1', Fixed],
      ['1.5', Floating],
      ['', Floating],
    ] as const;
    // A fixed rate sends 0 even if 1 was typed. An empty field must stay undefined, since 0 would
    // forbid any price change.
    expect(sent.map(([typed, rate]) => GqlSlippageMapper.mapFromEditingSlippage(typed, rate))).toEqual([
      0,
      1.5,
      undefined,
    ]);
  });
});
