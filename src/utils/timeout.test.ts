/*
 * Checks `timeout` with a short real wait, then with a simulated sleep.
 */
import { expect, test, vi } from 'vitest';
import { timeout } from './timeout';

test('a promise fails with "Timeout" after its time', async () => {
  await expect(timeout(new Promise(() => {}), 5)).rejects.toThrow('Timeout');
  await expect(timeout(Promise.resolve(1), 5)).resolves.toBe(1);
});

test('the time that a phone sleeps doesn’t count', async () => {
  vi.useFakeTimers();
  const end = vi.fn();
  timeout(new Promise(() => {}), 30_000).catch(end);
  await vi.advanceTimersByTimeAsync(20_000);
  const { now } = Date;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + 60_000);
  // The timer fires at 30 s, but the clock is 60 s ahead, so it waits 12 s more: still pending at
  // 40 s, failed at 42 s.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(end).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(2000);
  expect(end).toHaveBeenCalled();
  vi.restoreAllMocks();
  vi.useRealTimers();
});
