/*
 * Checks which offer a swap form ends up with, first by passing hand-made quotes to `selectQuote`,
 * then by running `useQuotesUseCase` on simulated services and a prepared database. The hand-made
 * quotes carry few fields, so a cast turns them into `ExchangeQuote`s. The last test also covers
 * how stored prices, the typed slippage and the rate type reach the comparison.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { startTestServices } from 'simulators/services/testing';
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { prepareDatabase } from '@/platform/database';
import { type ExchangeQuote, ExchangeRateType } from '@/services/swap/quotes';
import { WithStore } from '@/state/testing';
import { selectQuote, useQuotesUseCase } from './useSwapQuotes';

/**
 * `feeInfo` can be left out because this test passes no prices: the payment then counts as 0, and
 * the comparison of bridges ends before it reads a fee.
 */
const offer = (minFromAmount: string) =>
  ({
    fromAmount: '5',
    exchangeLimit: { minFromAmount, hasUnknownMinFromAmount: false },
    providerInfo: { providerKey: minFromAmount },
  }) as ExchangeQuote;

// Minima of 150, 10 and 9 all refuse a payment of 5, so the smallest of them is selected. Of 150,
// 5 and 1, the second is the first to accept, as an amount equal to the minimum is enough. The
// lower minimum after it doesn't matter.
test.each([
  [['150', '10', '9'], '9'],
  [['150', '5', '1'], '5'],
])('of offers from %j, the one from %s is selected for 5', (minima, selected) => {
  expect(selectQuote(minima.map(offer))?.providerInfo.providerKey).toBe(selected);
});

/**
 * A bridge fee of 0.0015 costs 0.0015 × 2000 = 3. For a payment of 60 that is exactly 5 percent,
 * which is still accepted. For 59.9 the limit is 2.995, so the other offers are compared.
 */
const PRICES = { payPrice: '1', feePrice: '2000' };

/**
 * `least` is the smallest amount that the provider accepts: '21' rules it out for a payment of 20.
 */
type Rival = [providerKey: string, toAmount: string, slippage: string, bridge?: string, least?: string];

/** The first one takes 3 dollars for its bridge. */
test.each<[what: string, selected: string, fromAmount: string, prices: object, chosen?: string, ...Rival[]]>([
  ['a bridge that takes a seventh', 'B', '20', PRICES, undefined, ['B', '19.8', '8']],
  ['one that takes a twentieth', 'A', '60', PRICES, undefined, ['B', '60', '0']],
  ['one that takes a little more', 'B', '59.9', PRICES, undefined, ['B', '59.9', '0']],
  ['one that was chosen by hand', 'A', '20', PRICES, 'A', ['B', '19.8', '8']],
  ['no price of what is paid', 'A', '20', { feePrice: '2000' }, undefined, ['B', '19.8', '8']],
  ['no price of the fee’s coin', 'A', '20', { payPrice: '1' }, undefined, ['B', '19.8', '8']],
  ['others that hide a fee in the price', 'A', '20', PRICES, undefined, ['B', '17', '1']],
  ['others that may bring far less', 'A', '20', PRICES, undefined, ['B', '20', '20']],
  ['others that don’t say what they bring at least', 'A', '20', PRICES, undefined, ['B', '20', '']],
  ['others that don’t take so little', 'A', '20', PRICES, undefined, ['B', '20', '1', '', '21']],
  [
    'several others',
    'C',
    '20',
    PRICES,
    undefined,
    ['B', '19', '1'],
    ['C', '21', '1', '0.0005'],
    ['D', '19', '2'],
  ],
])('with %s, %s is selected', (_, selected, fromAmount, prices, chosen, ...rivals) => {
  // A comes first and accepts the amount with a low slippage, so it is the usual offer that a
  // rival has to beat. C does: 21 less 1 percent is 20.79, for 20 paid plus a bridge of 1, so
  // about 0.99. A only reaches 19.8 / 23, about 0.86.
  const all: Rival[] = [['A', fromAmount, '1', '0.0015'], ...rivals];
  const quotes = all.map(([providerKey, toAmount, slippage, crossChainFee = '', minFromAmount = '0']) => ({
    fromAmount,
    toAmount,
    slippage,
    allowedSlippage: '5',
    feeInfo: { crossChainFee },
    exchangeLimit: { minFromAmount, hasUnknownMinFromAmount: false },
    providerInfo: { providerKey },
  })) as ExchangeQuote[];
  expect(selectQuote(quotes, chosen, prices)?.providerInfo.providerKey).toBe(selected);
});

test('a small payment goes past a dear bridge, unless the other provider needs more slippage than was set', async () => {
  const services = await startTestServices();
  await prepareDatabase();
  const { ETH, ETH_USDC, TRX_USDT } = CoinType;
  // Both prices must be stored before the hook runs. Without either of them the usual offer stays,
  // and the first expectation below would fail.
  getCoinPriceRepository().createOrUpdateCoinPrices(
    [
      { coinType: ETH, exchangeRate: '2000' },
      { coinType: ETH_USDC, exchangeRate: '1' },
    ].map(price => ({ ...price, usdRateStatus: UsdRateStatus.HaveData, assetTags: [] })),
  );
  const answer = (provider: string, slippage: number, crossChainFee?: string) => ({
    ...{ quoteId: provider, provider, providerInfo: { name: provider }, toAmount: '20', slippage },
    feeInfo: { type: 'tx', fee: '0', crossChainFee },
  });
  const getQuotesV2 = [answer('BRIDGE', 0, '0.0015'), answer('DIRECT', 8)];
  await services.fail({ path: '/swap', status: 200, body: { data: { getQuotesV2 } } });
  // Each call renders a new hook, so no provider is chosen by hand. The quote has to be awaited,
  // because it comes after the debounce and a request.
  const select = async (editingSlippage: string, rateType = ExchangeRateType.Floating) => {
    const input = {
      fromCurrency: { coinType: ETH_USDC, symbol: 'USDC', name: '' },
      toCurrency: { coinType: TRX_USDT, symbol: 'USDT', name: '' },
      ...{ fromAmount: '20', fromAddress: '', toAddress: '', editingSlippage, rateType },
    };
    const { result } = renderHook(() => useQuotesUseCase(input, false), { wrapper: WithStore });
    await waitFor(() => expect(result.current.quote).toBeTruthy());
    return result.current.quote?.provider;
  };
  // The empty field counts as no slippage set, so DIRECT may win despite its 8 percent. With 5
  // typed, or with a fixed rate, it is filtered out and BRIDGE remains, though 3 of 20 is a dear
  // bridge.
  expect(await select('')).toBe('DIRECT');
  expect(await select('5')).toBe('BRIDGE');
  expect(await select('', ExchangeRateType.Fixed)).toBe('BRIDGE');
  await services.close();
});
