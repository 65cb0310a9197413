/*
 * Runs the hook with fake wallets and the real `signedPayments` store, and checks what the page
 * shows, which callbacks run and how often a payment is broadcast. Most cases follow one path: a
 * broadcast hangs or fails, time moves on in steps of `LONGEST_COVER_MS`, and the payment turns
 * out as sent, refused or still unclear. The store is shared by all tests, so whichever test adds
 * a payment ends with `eraseAll`. A leftover payment would change the sequences and the untold
 * payments that later tests read.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { TransactionRefusedError } from '@/chains/wallet/errors';
import { CoinType } from '@/coins/coinType.table';
import { signedPayments } from '@/services/payments/signedPayments';
import { delay } from '@/utils/delay';
import { LONGEST_COVER_MS } from '@/utils/timeout';
import { SendTxError } from './sendTxError';
import { useSendTxUseCase } from './useSendTxUseCase';

// This runs after a failed expectation, too. Otherwise the next test would wait on a clock that
// nobody moves.
afterEach(() => void vi.useRealTimers());

/**
 * Throws at once instead of returning a rejected promise, so the hook has to survive a callback
 * that breaks in the middle of its own work.
 */
const full = () => {
  throw new Error('the disk is full');
};

test('a payment counts as sent although saving its details fails', async () => {
  // The first broadcast succeeds and all later ones fail, so the two fetches below go through
  // `onSent` and `onError`, which both throw.
  const sendSignedTransaction = vi.fn().mockResolvedValueOnce('0x1').mockRejectedValue(new Error('timeout'));
  const wallet = { sendSignedTransaction, getTransactionId: async () => '0x1' };
  const { result } = renderHook(() =>
    useSendTxUseCase(wallet as never, {} as never, { onSent: full, onSlow: full, onError: full }, 0),
  );
  await act(() => result.current.fetch(''));
  // `onSent` has thrown by now. If that became the error of the payment, somebody would pay a
  // second time for what is already sent.
  expect(result.current).toMatchObject({ data: '0x1', error: undefined });
  await act(() => result.current.fetch(''));
  // The page has to show why sending failed, not that the disk is full.
  expect(result.current.error).toBeInstanceOf(SendTxError);
});

const sender = { mainCoinType: CoinType.ETH, fromAddress: '0xa' };

const refusal = new TransactionRefusedError('too poor', 'funds');
/**
 * `toMatchObject` compares the undefined `refusal` as well: an unclear payment must not be shown
 * as refused.
 */
const unclear = { txId: '0x2', refusal: undefined };

// The numbers are the calls of `onSent`, then the calls of `onError` that bring news. A payment
// that stays unclear brings none, because the page has said so before.
test.each<[string, () => Promise<string>, object, number, number]>([
  ['is sent after all', async () => '0x2', { data: '0x2', error: undefined }, 1, 0],
  ['stays unclear', () => Promise.reject(new Error('timeout')), { error: unclear }, 0, 0],
  ['is refused', () => Promise.reject(refusal), { error: { refusal: 'funds' } }, 0, 1],
])(
  'a silent network doesn’t cover the page: whoever pays again is warned, and the payment %s',
  async (_name, outcome, shown, sent, news) => {
    vi.useFakeTimers();
    // The payment is stored before the wait, as the sequences below depend on it. The wait is
    // twice the cover time: after the first step the broadcast is still running, after the second,
    // at three times, it is over.
    const sendSignedTransaction = vi.fn(async () => {
      signedPayments.add({ ...sender, txId: '0x2', recipient: '0xb', sequence: 7 });
      await delay(2 * LONGEST_COVER_MS);
      return outcome();
    });
    const wallet = {
      getTransactionId: async () => '0x2',
      findPayment: async () => 'open',
      sendSignedTransaction,
    };
    const callbacks = { onSent: vi.fn(), onSlow: vi.fn(), onError: vi.fn() };
    const { result } = renderHook(() => useSendTxUseCase(wallet as never, {} as never, callbacks, 0));
    // The fetch isn't awaited: it ends only when the fake clock moves, which happens further down.
    await act(async () => void result.current.fetch(''));
    // The running payment holds 7, so the next one gets 8. Once it is unclear, the same question
    // gives 7 again, and a new payment competes with it instead of following it.
    expect(signedPayments.chooseSequence(sender, 7)).toBe(8);

    await act(() => vi.advanceTimersByTimeAsync(LONGEST_COVER_MS));
    // Both at once: the broadcast goes on, but the page already tells that the outcome is unknown.
    expect(result.current).toMatchObject({ loading: true, error: unclear });
    expect(callbacks.onSlow).toHaveBeenCalledOnce();
    expect(signedPayments.findUnclear(sender)).toHaveLength(1);
    // Only one of the two can be mined.
    expect(signedPayments.chooseSequence(sender, 7)).toBe(7);

    await act(() => vi.advanceTimersByTimeAsync(2 * LONGEST_COVER_MS));
    expect(result.current).toMatchObject({ loading: false, ...shown });
    expect(callbacks.onSent).toHaveBeenCalledTimes(sent);
    // The second argument of `onError` tells whether the user learns something new. Calls without
    // it may happen, and aren't counted.
    expect(callbacks.onError.mock.calls.filter(([, isNews]) => isNews)).toHaveLength(news);
    // Who has read that nobody knows may have paid otherwise since.
    expect(sendSignedTransaction).toHaveBeenCalledOnce();

    // The next payment starts without the error of the last one, even before anything has
    // answered.
    act(() => void result.current.fetch(''));
    expect(result.current).toMatchObject({ loading: true, error: undefined });
    signedPayments.eraseAll();
  },
);

test('whoever left a silent network is told with the next payment that the last one went through', async () => {
  vi.useFakeTimers();
  const wallet = {
    getTransactionId: async () => '0x3',
    async sendSignedTransaction() {
      signedPayments.add({ ...sender, txId: '0x3', recipient: '0xb', sequence: 8 });
      await delay(2 * LONGEST_COVER_MS);
      // The store learns of the success while the page is already gone, so this note is what the
      // next payment can tell from.
      signedPayments.note('0x3', 'sent');
      return '0x3';
    },
  };
  const callbacks = { onSent: vi.fn(), onSlow: vi.fn(), onError: vi.fn() };
  const { result, unmount } = renderHook(() => useSendTxUseCase(wallet as never, {} as never, callbacks));
  await act(async () => void result.current.fetch(''));
  await act(() => vi.advanceTimersByTimeAsync(LONGEST_COVER_MS));
  unmount();
  // Nothing is left to tell yet, as nobody knows the outcome.
  expect(signedPayments.findUntold(sender)).toEqual([]);
  await vi.advanceTimersByTimeAsync(2 * LONGEST_COVER_MS);
  // Leaving doesn't stop the broadcast or its callback. But nobody has seen the result, so the
  // payment is kept as untold.
  expect(callbacks.onSent).toHaveBeenCalledOnce();
  expect(signedPayments.findUntold(sender)).toMatchObject([{ txId: '0x3' }]);
  signedPayments.eraseAll();
});

test.each([
  ['sees it', 0],
  ['has left', 1],
])('who %s is told %i times more that an earlier payment took the place', async (person, times) => {
  signedPayments.add({ ...sender, txId: '0x5', recipient: '0xb', sequence: 10 });
  signedPayments.note('0x5', 'sent');
  signedPayments.leaveToNext('0x5');
  // The refusal names the earlier payment, 0x5. Whoever sees this message has been told of it, and
  // nothing remains for the next time.
  const refused = new TransactionRefusedError('nonce too low', 'earlierSent', '0x5');
  const wallet = {
    getTransactionId: async () => '0x6',
    sendSignedTransaction: () => Promise.reject(refused),
  };
  const callbacks = { onSent: vi.fn(), onSlow: vi.fn(), onError: vi.fn() };
  const { result, unmount } = renderHook(() => useSendTxUseCase(wallet as never, {} as never, callbacks));
  await act(async () => {
    // The order matters: the payment has to be under way before the page goes, so that the refusal
    // finds nobody there.
    const sent = result.current.fetch('');
    if (person === 'has left') unmount();
    await sent;
  });
  expect(signedPayments.findUntold(sender)).toHaveLength(times);
  signedPayments.eraseAll();
});

test.each([
  ['is answered', undefined, '0x7', 2],
  ['is refused', refusal, undefined, 1],
])(
  'a broadcast that nobody answers is repeated once by itself. One that %s',
  async (_name, no, data, times) => {
    // The first broadcast fails in both rows, and a second one would succeed. A refused payment
    // without data therefore shows that no second one was made.
    const sendSignedTransaction = vi.fn().mockRejectedValueOnce(no ?? new Error('socket hang up'));
    sendSignedTransaction.mockResolvedValue('0x7');
    const wallet = { sendSignedTransaction, getTransactionId: async () => '0x7' };
    const callbacks = { onSent: vi.fn(), onSlow: vi.fn(), onError: vi.fn() };
    const { result } = renderHook(() => useSendTxUseCase(wallet as never, {} as never, callbacks, 0));
    await act(() => result.current.fetch('signed'));
    expect(result.current.data).toBe(data);
    // The repetition sends the same signed data, so it is the same payment again and not another
    // one.
    expect(sendSignedTransaction.mock.calls).toEqual(Array(times).fill([{}, 'signed']));
  },
);

// Two broadcasts happen in each row: the first and its own repetition, which both time out. A
// third follows only if the network reports the payment as sent, mined or failed, and that one
// returns 0x4.
test.each([
  ['sent', 3],
  ['mined', 3],
  ['failed', 3],
  ['open', 2],
  ['replaced', 2],
  ['beside', 2],
  ['never', 2],
  [undefined, 2],
])('an unclear payment that turns out as %s is broadcast %i times', async (is, times) => {
  vi.useFakeTimers();
  const sendSignedTransaction = vi
    .fn()
    .mockImplementationOnce(async () => {
      signedPayments.add({ ...sender, txId: '0x4', recipient: '0xb', sequence: 9 });
      throw new Error('timeout');
    })
    .mockRejectedValueOnce(new Error('timeout'))
    .mockResolvedValue('0x4');
  const wallet = { sendSignedTransaction, getTransactionId: async () => '0x4', findPayment: async () => is };
  const callbacks = { onSent: vi.fn(), onSlow: vi.fn(), onError: vi.fn() };
  const { result } = renderHook(() => useSendTxUseCase(wallet as never, {} as never, callbacks, 0));
  await act(async () => void result.current.fetch('signed'));
  expect(result.current.error).toMatchObject({ txId: '0x4' });
  await act(() => vi.advanceTimersByTimeAsync(LONGEST_COVER_MS));
  // Ten more periods show that the number of broadcasts doesn't grow with time.
  await act(() => vi.advanceTimersByTimeAsync(10 * LONGEST_COVER_MS));
  expect(sendSignedTransaction.mock.calls).toEqual(Array(times).fill([{}, 'signed']));
  expect(result.current.data).toBe(times === 3 ? '0x4' : undefined);
  // Without an answer from the network, nobody can say that it doesn't have the payment.
  expect(result.current.isMissing).toBe(!!is && times === 2);
  signedPayments.eraseAll();
});

test('that the network doesn’t have a payment isn’t said of the next try', async () => {
  vi.useFakeTimers();
  signedPayments.add({ ...sender, txId: '0x8', recipient: '0xb', sequence: 11 });
  // Keeps the resolver of the latest open question. The first question is answered at once, later
  // ones wait until the test calls this.
  let answer: (is: string) => void = () => {};
  const wallet = {
    sendSignedTransaction: () => Promise.reject(new Error('timeout')),
    getTransactionId: async () => '0x8',
    findPayment: vi
      .fn(() => new Promise<string>(resolve => (answer = resolve)))
      .mockResolvedValueOnce('open'),
  };
  const callbacks = { onSent: vi.fn(), onSlow: vi.fn(), onError: vi.fn() };
  const { result } = renderHook(() => useSendTxUseCase(wallet as never, {} as never, callbacks, 0));
  // In the first round the network answers `open`, so the payment is missing. In the second its
  // answer is still pending, and the result of the first round must not show through.
  for (const isMissing of [true, false]) {
    await act(() => result.current.fetch('signed'));
    await act(() => vi.advanceTimersByTimeAsync(LONGEST_COVER_MS));
    expect(result.current).toMatchObject({ loading: false, error: { txId: '0x8' }, isMissing });
  }
  // Asked before that one.
  await act(() => result.current.fetch('signed'));
  await act(async () => answer('open'));
  expect(result.current.isMissing).toBe(false);
  signedPayments.eraseAll();
});
