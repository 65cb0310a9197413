/*
 * Checks how `useAmountWish` keeps an amount in step with a wished share of the balance until the
 * user types another amount. Most tests use `openForm`, which holds the text and the form as React
 * state and lets a test change both. The test about returning renders the hook itself, to count
 * the calculations and to change the fee without the hook's knowledge. The clock is fake, so a
 * delayed maximum arrives only when `wait` moves the time.
 */
import { act, renderHook } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { MINUTE } from '@/utils/time';
import { useAmountWish } from './useAmountWish';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Also lets pending promises settle, inside `act`, so that the state they set is rendered before
 * the next check.
 */
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

/** A form whose maximum takes a second, and is the balance without the fee of its recipient. */
function openForm({ decimals = 8, hasFee = true } = {}) {
  const onError = vi.fn();
  // With a balance of 10 and a fee of 1 the result is "9". The fee "unknown" makes it fail, after
  // the same second.
  const findMaximum = async (balance: string, fee: string) => {
    await new Promise(resolve => setTimeout(resolve, 1000));
    if (fee === 'unknown') throw new Error(fee);
    return String(Number(balance) - Number(fee));
  };
  const { result } = renderHook(() => {
    const [text, setText] = useState('');
    const [form, setForm] = useState({ balance: '10', fee: '1', isResting: false });
    const amount = useAmountWish([text, setText], {
      ...form,
      decimals,
      onError,
      request: { fee: form.fee },
      findMaximum: hasFee ? () => findMaximum(form.balance, form.fee) : undefined,
    });
    return { text, amount, onError, change: (next: Partial<typeof form>) => setForm({ ...form, ...next }) };
  });
  return result;
}

test('an amount typed while "Max" is calculated stays', async () => {
  const form = openForm();
  act(() => form.current.amount.take(1));
  expect(form.current.amount.isWaiting).toBe(true);
  await wait(500);
  // The calculation is half done at this point. Its result, "9", would be due 500 ms later and
  // must not replace what was typed.
  act(() => form.current.amount.type('0.05'));
  await wait(5000);
  expect([form.current.text, form.current.amount.isMax, form.current.amount.isWaiting]).toEqual([
    '0.05',
    false,
    false,
  ]);
});

test('"Max" follows what it depends on, but not while the amount is being paid', async () => {
  const form = openForm();
  act(() => form.current.amount.take(1));
  await wait(1000);
  expect(form.current.text).toBe('9');

  // The fee is part of `request`, so changing it starts a new calculation: 10 - 2 = 8.
  act(() => form.current.change({ fee: '2' }));
  expect(form.current.amount.isWaiting).toBe(true);
  await wait(2000);
  expect(form.current.text).toBe('8');

  // While resting, even an empty balance leaves the amount alone.
  act(() => form.current.change({ balance: '0', isResting: true }));
  await wait(2000);
  expect(form.current.text).toBe('8');

  // The balance of 1 is less than the fee of 2, so the maximum would be -1. The amount becomes
  // "0", and the field says that all of it is used up.
  act(() => form.current.change({ balance: '1', isResting: false }));
  await wait(2000);
  expect([form.current.text, form.current.amount.field.isUsedUp]).toEqual(['0', true]);

  // Nothing is asked for nothing.
  act(() => form.current.change({ balance: '0', fee: 'unknown' }));
  await wait(2000);
  // An empty balance doesn't count as used up by the fee. The fee "unknown" would have made a
  // calculation fail, so the silent `onError` shows that none was run.
  expect(form.current.amount.field.isUsedUp).toBe(false);
  expect(form.current.onError).not.toHaveBeenCalled();
});

test('"Max" is worked out again once the sheet has closed, and after a return, as the fee may have changed', async () => {
  // A plain variable, not a prop: the hook can't notice a change and sees it only by calling
  // `findMaximum` again.
  let fee = 1;
  const findMaximum = vi.fn(async () => String(10 - fee));
  const onError = vi.fn();
  const { result, rerender } = renderHook(
    ({ isResting }) => {
      const [text, setText] = useState('');
      const wish = useAmountWish([text, setText], {
        balance: '10',
        decimals: 8,
        isResting,
        findMaximum,
        onError,
      });
      return { text, wish };
    },
    { initialProps: { isResting: false } },
  );
  act(() => result.current.wish.take(1));
  await wait(1000);
  expect([result.current.text, findMaximum.mock.calls.length]).toEqual(['9', 1]);

  fee = 2;
  rerender({ isResting: true });
  await wait(MINUTE);
  // What was read is what is paid.
  expect(result.current.text).toBe('9');
  rerender({ isResting: false });
  expect(result.current.wish.isWaiting).toBe(true);
  await wait(1000);
  expect([result.current.text, result.current.wish.isWaiting]).toEqual(['8', false]);

  // Imitates switching to another app or tab and back: the visibility is faked first, because
  // listeners read it when the event arrives.
  const leave = async (state: DocumentVisibilityState) => {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
    await wait(1000);
  };
  fee = 3;
  await leave('hidden');
  await leave('visible');
  expect(result.current.text).toBe('7');

  findMaximum.mockRejectedValue(new Error('silent'));
  await leave('hidden');
  await leave('visible');
  // The four calls are the first wish, the end of resting and the two returns. Hiding the page
  // asks for nothing.
  expect(findMaximum).toHaveBeenCalledTimes(4);
  // A failed repetition keeps the last amount, 7, and the wish itself, and isn't reported. A first
  // calculation that fails is, as the next test shows.
  expect([result.current.text, result.current.wish.isMax, result.current.wish.isWaiting]).toEqual([
    '7',
    true,
    false,
  ]);
  expect(onError).not.toHaveBeenCalled();
});

test('a maximum that can’t be known leaves the amount as it is', async () => {
  const form = openForm();
  act(() => form.current.amount.type('3'));
  act(() => form.current.change({ fee: 'unknown' }));
  // The wish is given up when its first calculation fails: the typed "3" stays, and `isMax` is
  // false again.
  act(() => form.current.amount.take(1));
  await wait(2000);
  expect(form.current.onError).toHaveBeenCalledOnce();
  expect([form.current.text, form.current.amount.isMax, form.current.amount.isWaiting]).toEqual([
    '3',
    false,
    false,
  ]);
});

// Without `findMaximum` the share is taken from the balance directly, so no `wait` is needed. A
// quarter of 10 is 2.5 and becomes 2, and a quarter of 30 is 7.5 and becomes 7, where ordinary
// rounding would give 8.
test('a share is rounded down to what the coin has, and follows the balance at once', () => {
  const form = openForm({ decimals: 0, hasFee: false });
  act(() => form.current.amount.take(0.25));
  expect(form.current.text).toBe('2');
  act(() => form.current.change({ balance: '30' }));
  expect(form.current.text).toBe('7');
});
