import { act, renderHook } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useAmountWish } from './useAmountWish';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

/** A form whose maximum takes a second, and is the balance without the fee of its recipient. */
function openForm({ decimals = 8, hasFee = true } = {}) {
  const onError = vi.fn();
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

  act(() => form.current.change({ fee: '2' }));
  expect(form.current.amount.isWaiting).toBe(true);
  await wait(2000);
  expect(form.current.text).toBe('8');

  act(() => form.current.change({ balance: '0', isResting: true }));
  await wait(2000);
  expect(form.current.text).toBe('8');

  act(() => form.current.change({ balance: '1', isResting: false }));
  await wait(2000);
  expect([form.current.text, form.current.amount.field.isUsedUp]).toEqual(['0', true]);

  // Nothing is asked for nothing.
  act(() => form.current.change({ balance: '0', fee: 'unknown' }));
  await wait(2000);
  expect(form.current.amount.field.isUsedUp).toBe(false);
  expect(form.current.onError).not.toHaveBeenCalled();
});

test('a maximum that can’t be known leaves the amount as it is', async () => {
  const form = openForm();
  act(() => form.current.amount.type('3'));
  act(() => form.current.change({ fee: 'unknown' }));
  act(() => form.current.amount.take(1));
  await wait(2000);
  expect(form.current.onError).toHaveBeenCalledOnce();
  expect([form.current.text, form.current.amount.isMax, form.current.amount.isWaiting]).toEqual([
    '3',
    false,
    false,
  ]);
});

test('a share is rounded down to what the coin has, and follows the balance at once', () => {
  const form = openForm({ decimals: 0, hasFee: false });
  act(() => form.current.amount.take(0.25));
  expect(form.current.text).toBe('2');
  act(() => form.current.change({ balance: '30' }));
  expect(form.current.text).toBe('7');
});
