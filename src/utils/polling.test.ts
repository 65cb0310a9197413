import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type AbortHandle, polling } from './polling';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('polls at its interval until an answer is accepted', async () => {
  let answer = 0;
  const accepted = polling(
    async () => ++answer,
    result => result === 3,
    { interval: 100 },
  );
  await vi.advanceTimersByTimeAsync(199);
  expect(answer).toBe(2);
  await vi.advanceTimersByTimeAsync(1);
  await expect(accepted).resolves.toBe(3);
});

test.each([
  ['no time at all still allows one attempt', { interval: 100, timeout: 0 }, 1],
  ['the last attempt starts when the time is just up', { interval: 100, timeout: 200 }, 3],
])('%s', async (_, options, attempts) => {
  const fetch = vi.fn(async () => 0);
  const polled = polling(fetch, () => false, options);
  const outcome = expect(polled).rejects.toMatchObject({ name: 'TimeoutError', message: 'Polling timeout' });
  await vi.runAllTimersAsync();
  await outcome;
  expect(fetch).toHaveBeenCalledTimes(attempts);
});

test('an abort works at once, and a later result is dropped', async () => {
  const handle: AbortHandle = {};
  const isDone = vi.fn(() => true);
  const polled = polling(() => new Promise(resolve => setTimeout(resolve, 50)), isDone, {}, handle);
  const outcome = expect(polled).rejects.toMatchObject({ name: 'AbortedError', message: 'Polling aborted' });
  handle.current?.abort();
  await outcome;
  await vi.runAllTimersAsync();
  expect(isDone).not.toHaveBeenCalled();
});
