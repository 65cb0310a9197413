/*
 * Runs the fee hook of the confirmation against a wallet that has nothing but a mocked
 * estimateTxFee. What counts is how often that mock is asked, which fee the request carries then,
 * and what the hook shows as data, error and loading. Some tests fake only Date, so that promises
 * and waitFor go on in real time while a fee grows old; others fake all timers and advance them by
 * hand.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { TxOrigin } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { CoinType } from '@/coins/coinType.table';
import { TransactionWouldFailError } from '@/coins/transactionErrors';
import { MINUTE, SECOND } from '@/utils/time';
import { SAMPLE_REQUESTS } from '../gallery/requests';
import { FEE } from '../gallery/sampleWallet';
import { useConfirmationFee } from './useConfirmationFee';

test.each([
  ['nothing', { gasLimit: undefined, maxFeePerGas: undefined, maxPriorityFeePerGas: undefined }],
  ['a price of its own', { maxFeePerGas: '0x1', maxPriorityFeePerGas: '0x1' }],
])('a gas price set by the user stays when the request changes, which came with %s', async (_name, own) => {
  const estimateTxFee = vi.fn(async (_rawData: EvmRawData) => FEE);
  const wallet = { estimateTxFee } as unknown as Wallet;
  const rawData: EvmRawData = { ...SAMPLE_REQUESTS.Approval.rawData, fee: own };
  const { result, rerender } = renderHook(props => useConfirmationFee(wallet, props, true), {
    initialProps: rawData,
  });
  await waitFor(() => expect(result.current.data).toBe(FEE));
  const chosen = { maxFeePerGas: '0x77359400', maxPriorityFeePerGas: '0x3b9aca00' };
  // The whole sample fee is set here, as the editor would do, yet the hook may pass on only the
  // prices from it.
  act(() => result.current.setFeeInfo({ ...FEE, ...chosen, amount: '0.1' }));
  // The hook compares requests by identity, so it is the new object that makes it estimate again.
  rerender({ ...rawData, data: '0x095ea7b3' });
  await waitFor(() => expect(estimateTxFee).toHaveBeenCalledTimes(2));
  const { fee } = estimateTxFee.mock.lastCall?.[0] ?? {};
  expect(fee).toMatchObject(chosen);
  // Gas limit and total must be estimated again for the changed request.
  expect([fee?.gasLimit, fee?.amount]).toEqual([undefined, undefined]);
});

const { Ether, Approval, Swap } = SAMPLE_REQUESTS;
const own = { ...Ether.rawData, fee: FEE };
/**
 * Without dappInfo, the request counts as the user's own, and a renewal drops its fee instead of
 * keeping it.
 */
const { dappInfo: _, ...allowance } = Approval.rawData;

const bitcoin = { ...own, coinType: CoinType.BTC84 };
const named = { gasLimit: '0x30d40' };

/**
 * Plays leaving and returning: the page is hidden first, because only the change from hidden to
 * visible is a return. The property is a getter, so it is spied on, not assigned.
 */
function comeBack(): void {
  for (const state of ['hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
  }
}

// A fee lasts five minutes, so six make it old and four don't. The last number counts all
// estimates up to the return, including the first; 1 means that nothing was renewed.
test.each<[string, EvmRawData, minutes: number, isConfirmed: boolean, times: number]>([
  ['a payment', own, 6, false, 2],
  ['a payment in Bitcoin', bitcoin, 6, false, 2],
  ['a token’s “Max”', { ...own, coinType: CoinType.ETH_USDT, isMax: true }, 6, false, 2],
  ['an allowance', allowance, 6, false, 2],
  ['a site’s request', { ...Swap.rawData, fee: named }, 6, false, 2],
  ['a payment, after a moment', own, 4, false, 1],
  ['a confirmed payment', bitcoin, 6, true, 1],
  ['“Max”', { ...bitcoin, isMax: true }, 6, false, 1],
  ['an order', { ...bitcoin, txOrigin: TxOrigin.Order }, 6, false, 1],
  ['“Speed up”', { ...bitcoin, speedsUp: 'slow' }, 6, false, 1],
  ['a test with made-up outputs', { ...bitcoin, isRehearsal: true }, 6, false, 1],
  ['another wallet’s request', { ...own, qrHotWalletSource: 'MetaMask' }, 6, false, 1],
  ['a fee that was typed', { ...bitcoin, isFeeTyped: true }, 6, false, 1],
])('who comes back to the application: %s', async (_name, rawData, minutes, isConfirmed, times) => {
  vi.useFakeTimers({ toFake: ['Date'] });
  // Each answer is a copy, since the hook notes the time of an estimate when the data object
  // changes. The same object twice would leave the old time in place.
  const estimateTxFee = vi.fn(async (_rawData: EvmRawData) => ({ ...FEE }));
  const wallet = { estimateTxFee } as unknown as Wallet;
  const { result } = renderHook(() => useConfirmationFee(wallet, rawData, true, isConfirmed));
  await waitFor(() => expect(result.current.data).toBeTruthy());
  vi.setSystemTime(Date.now() + minutes * MINUTE);
  // The first answer gets lost, and somebody presses “Try again”.
  if (times > 1) estimateTxFee.mockRejectedValueOnce(new Error('silent'));
  act(comeBack);
  await waitFor(() => expect(result.current.loading).toBe(false));
  // A renewal that fails has asked once more and shows its error. Where none is due, the count
  // stays at 1 and there is no error.
  expect([estimateTxFee.mock.calls.length, !!result.current.error]).toEqual([times, times > 1]);
  // The failed renewal has left the old data and its time, so this retry still finds the fee too
  // old and asks for new prices as well.
  if (times > 1) await act(() => result.current.retry());
  const later = estimateTxFee.mock.calls.slice(1).map(([asked]) => asked.fee);
  // All prices are new, but for what a site has named.
  const kept = rawData.dappInfo && named;
  // Both the lost renewal and the retry must have asked without a fee, or with the site's gas
  // limit alone.
  expect(later).toEqual(times > 1 ? [kept, kept] : []);
  expect(result.current.error).toBeUndefined();
  vi.useRealTimers();
});

test.each([
  ['the node may not know of an allowance yet', Ether.rawData, false, 2],
  ['the balance is too low', Ether.rawData, true, 1],
  ['the site may just have paid it out', Swap.rawData, true, 2],
])(
  'a request that would fail is estimated once more, except for want of one’s own money: %s',
  async (_name, rawData, isPoor, times) => {
    // The clock moves on by itself here, so the three seconds before the second estimate pass
    // without being advanced by hand.
    vi.useFakeTimers({ shouldAdvanceTime: true, advanceTimeDelta: 500 });
    const estimateTxFee = vi
      .fn(async () => FEE)
      .mockRejectedValueOnce(new TransactionWouldFailError('no', isPoor));
    const wallet = { estimateTxFee } as unknown as Wallet;
    const { result } = renderHook(() => useConfirmationFee(wallet, rawData, true));
    await waitFor(() => expect(result.current.loading).toBe(false));
    // Too low a balance ends it after one estimate if the request is the user's own. A site's
    // request gets a second one, and so does a failure for another reason.
    expect(estimateTxFee).toHaveBeenCalledTimes(times);
    expect([result.current.data, result.current.error?.message]).toEqual(
      times === 1 ? [undefined, 'no'] : [FEE, undefined],
    );
    vi.useRealTimers();
  },
);

test('a fee that is typed while a new one is on its way stays', async () => {
  const typed = { ...FEE, amount: '0.5' };
  const estimateTxFee = vi.fn(async (_rawData: EvmRawData) => ({ ...FEE }));
  const wallet = { estimateTxFee } as unknown as Wallet;
  const { result } = renderHook(() => useConfirmationFee(wallet, own, true));
  await waitFor(() => expect(result.current.data).toBeTruthy());
  let answer = (_fee: typeof FEE) => {};
  // Holds the second estimate open until the test calls answer, so that the typed fee falls in
  // between.
  estimateTxFee.mockReturnValueOnce(new Promise(resolve => (answer = resolve)));
  // The promise is not returned, as act would then wait for an answer that comes only later.
  act(() => void result.current.retry());
  act(() => result.current.setFeeInfo(typed));
  // The late estimate ends the loading, but its data is dropped because a fee was set since it
  // began.
  await act(async () => answer(FEE));
  await waitFor(() => expect(result.current.loading).toBe(false));
  expect(result.current.data).toEqual(typed);
});

test('a confirmation that opens again after a card has asked in vain for six minutes gets a new fee', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const estimateTxFee = vi.fn(async (_rawData: EvmRawData) => ({ ...FEE }));
  const wallet = { estimateTxFee } as unknown as Wallet;
  const { result, rerender } = renderHook(
    ({ isConfirmed }) => useConfirmationFee(wallet, own, true, isConfirmed),
    { initialProps: { isConfirmed: false } },
  );
  await waitFor(() => expect(result.current.data).toBeTruthy());
  rerender({ isConfirmed: true });
  vi.setSystemTime(Date.now() + 6 * MINUTE);
  // While it was confirmed, nothing was renewed. Going back to unconfirmed runs the check again,
  // and six minutes are more than the five allowed.
  rerender({ isConfirmed: false });
  await waitFor(() => expect(estimateTxFee).toHaveBeenCalledTimes(2));
  expect(estimateTxFee.mock.lastCall?.[0].fee).toBeUndefined();
  await waitFor(() => expect(result.current.loading).toBe(false));
  vi.useRealTimers();
});

test('on a phone that just lies there, too, a fee is renewed, until that fails: the reason is told once', async () => {
  vi.useFakeTimers();
  const estimateTxFee = vi.fn(async (_rawData: EvmRawData) => ({ ...FEE }));
  const wallet = { estimateTxFee } as unknown as Wallet;
  const { result } = renderHook(() => useConfirmationFee(wallet, bitcoin, true));
  // Entry n holds the number of estimates after n + 1 minutes.
  const asked: number[] = [];
  for (let minute = 0; minute < 30; minute += 1) {
    // The renewal after this one fails. From then on the error stops the repetition, so the count
    // must stay at 3 to the end.
    if (minute === 10) estimateTxFee.mockRejectedValueOnce(new Error('silent'));
    await act(() => vi.advanceTimersByTimeAsync(MINUTE));
    asked.push(estimateTxFee.mock.calls.length);
  }
  // After four minutes the first fee still holds, after nine it has been renewed once, and after
  // thirty only the failed attempt has been added.
  expect([3, 8, 29].map(minute => asked[minute])).toEqual([1, 2, 3]);
  expect(result.current.error).toBeTruthy();
  vi.useRealTimers();
});

/**
 * This is how fetch fails without a network. The estimate is repeated for it, unlike for an
 * ordinary error.
 */
const silent = new TypeError('Failed to fetch');

// The columns are the failure, the seconds for which it lasts, the bounds of the wait in seconds,
// and the new amount, if one comes. Without a network, the hook gives up after about 15 seconds; a
// refusal ends it at once.
test.each([
  ['has a network again after five seconds', silent, 5, [5, 6], '0.5'],
  ['stays without one', silent, 60, [15, 16], undefined],
  ['is refused', new Error('no fee for you'), 60, [0, 1], undefined],
])(
  'who comes back to an old fee and %s sees it meanwhile, and nothing to press',
  async (_name, failure, seconds, [least, most], renewed) => {
    vi.useFakeTimers();
    const estimateTxFee = vi.fn(async () => ({ ...FEE }));
    const wallet = { estimateTxFee } as unknown as Wallet;
    const { result } = renderHook(() => useConfirmationFee(wallet, own, true));
    await act(() => vi.advanceTimersByTimeAsync(SECOND));
    vi.setSystemTime(Date.now() + 6 * MINUTE);
    const back = Date.now();
    // Set only after the first estimate, which has to succeed so that there is an old fee to show.
    estimateTxFee.mockImplementation(async () => {
      if (Date.now() < back + seconds * SECOND) throw failure;
      return { ...FEE, amount: '0.5' };
    });
    await act(async () => comeBack());
    // Looks every half second: as long as the renewal runs, the old fee stays, marked as being
    // renewed, and no error appears that would offer a retry.
    while (result.current.loading) {
      expect(result.current).toMatchObject({ isRenewal: true, data: FEE, error: undefined });
      await act(() => vi.advanceTimersByTimeAsync(SECOND / 2));
    }
    const waited = (Date.now() - back) / SECOND;
    expect([waited >= (least ?? 0), waited <= (most ?? 0)]).toEqual([true, true]);
    // The hook wraps an unfamiliar failure in an error of its own, and the original is its cause.
    expect(result.current.error?.cause).toBe(renewed ? undefined : failure);
    expect(result.current.data?.amount).toBe(renewed ?? FEE.amount);
    vi.useRealTimers();
  },
);
