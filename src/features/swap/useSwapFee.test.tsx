import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import type { TronRawData } from '@/chains/tron/tronRawData';
import type { TxFee } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { WalletFactory } from '@/chains/walletFactory';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { newTestWallet } from '@/database/testing';
import { prepareDatabase } from '@/platform/database';
import { FetcherError } from '@/services/http/axiosFetcher';
import { ExchangeFeeType, type ExchangeQuote } from '@/services/swap/quotes';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import type { ChosenOwnAddress } from './useSwapAddresses';
import { useSwapFee } from './useSwapFee';

const { TRX, TRX_USDT } = CoinType;

beforeAll(async () => {
  await prepareDatabase();
  store.dispatch(currentCardActions.cardSwitched('SW1'));
  getCoinPriceRepository().createOrUpdateCoinPrices([
    { coinType: TRX, exchangeRate: '0.25', usdRateStatus: UsdRateStatus.HaveData, assetTags: [] },
  ]);
});
// Only the first test fakes the clock; restoring it here works even if that test fails.
afterEach(() => void vi.useRealTimers());

/**
 * The defaults describe a plain transfer, the one kind the hook estimates. Overrides are spread
 * last, so a case can turn it into a contract or a bridge.
 */
const offer = (fromAmount: string, feeInfo = {}) =>
  ({
    fromAmount,
    feeInfo: { type: ExchangeFeeType.PROVIDER, fee: '0.2', crossChainFee: '', ...feeInfo },
  }) as ExchangeQuote;

/** A form that pays up to 50 USDT on TRON. Its network's answers are given by hand, in the order of the questions. */
function openForm(first: ExchangeQuote, extendedKey = 'xpub') {
  const asked: { rawData: TronRawData; answer: (fee: TxFee) => void; fail: (error: Error) => void }[] = [];
  vi.spyOn(WalletFactory, 'createWallet').mockReturnValue({
    estimateTxFee: (rawData: TronRawData) =>
      new Promise((answer, fail) => void asked.push({ rawData, answer, fail })),
    // Returns the upper amount, while the text uses the expected one, so a test can tell the two
    // apart.
    getNeededFee: ({ amount }: TxFee) => amount,
    getAddressByExtendedKey: async ({ index }: { index: number }) => `T${index}`,
  } as unknown as Wallet);
  const from = {
    wallet: newTestWallet(TRX_USDT, [], { symbol: 'USDT', decimals: 6, extendedKey }),
    address: AddressEntityFactory.createAddressEntity(TRX_USDT, 0, 'Town', '50'),
  } as unknown as ChosenOwnAddress;
  const { result, rerender } = renderHook(
    quote => useSwapFee({ from, balance: '50', quote, excludeInscription: true }),
    { initialProps: first, wrapper: WithStore },
  );
  // The hook awaits an address before it estimates, so the async act is needed for the request to
  // reach the list.
  return { asked, result, show: (quote: ExchangeQuote) => act(async () => rerender(quote)) };
}

const fee = (amount: string, expectedAmount = amount): TxFee => ({ amount, expectedAmount, symbol: 'TRX' });

test('the fee is asked for once for each amount, and again only if nobody has answered', async () => {
  vi.useFakeTimers();
  const { asked, result, show } = openForm(offer('20'));
  const wait = () => act(() => vi.advanceTimersByTimeAsync(60_000));
  await show(offer('30'));
  await act(async () => asked[1]?.answer(fee('40', '28')));
  // The answer for 20 comes after the one for 30 and must not replace it: the fee stays 40, not
  // 14.
  await act(async () => asked[0]?.answer(fee('14')));
  await show(offer('30'));
  await wait();
  expect(result.current.needed).toBe('40');
  // The text takes the expected 28 TRX: 28 × 0.25 = 7.00. The needed 40 would give 10.00.
  expect(result.current.text).toMatch(/^Network fee ≈\s\$\s7.00$/);
  expect(asked.map(({ rawData }) => rawData.amount)).toEqual(['20', '30']);

  await show(offer('40'));
  // The hook turns a refusal into an empty result, so a minute later there are still three
  // requests and the old 40 is gone.
  await act(async () => asked[2]?.fail(new Error('REVERT opcode executed')));
  await wait();
  expect([asked.length, result.current.needed]).toEqual([3, undefined]);
  await show(offer('45'));
  // A missing answer is thrown on and asked again. The fifth request stays pending, so the count
  // stops there.
  await act(async () => asked[3]?.fail(new FetcherError('no answer')));
  await wait();
  expect(asked).toHaveLength(5);
});

// The index in the first address is 2 ** 31 - 1. An empty key is falsy, so the payer's own address
// is used.
test.each([
  ['an own one that nobody has used', 'xpub', 'T2147483647'],
  ['the paying one, where the chain has no account key', '', 'Town'],
])('for the provider’s address stands in %s', async (_name, extendedKey, expected) => {
  const { asked } = openForm(offer('20'), extendedKey);
  await act(async () => {});
  expect(asked[0]?.rawData.tokenTransferToAddress).toBe(expected);
});

// The bridge's fee comes from the offer itself: 30 + 0.2 = 30.2 TRX, and 30.2 × 0.25 = 7.55. An
// offer of 51 exceeds the balance of 50, so it isn't estimated.
test.each([
  ['a contract', offer('20', { type: ExchangeFeeType.TX_FEE }), undefined, /^$/],
  ['a bridge', offer('20', { type: ExchangeFeeType.TX_FEE, crossChainFee: '30' }), '30.2', /≈\s\$\s7.55$/],
  ['more than there is', offer('51'), undefined, /^$/],
])('the network isn’t asked what it takes to pay %s', async (_name, quote, needed, text) => {
  const { asked, result } = openForm(quote);
  await act(async () => {});
  expect(asked).toEqual([]);
  expect(result.current).toEqual({ needed, text: expect.stringMatching(text) });
});
