/*
 * Checks with a simulated clock when the review prompt appears, by counting the calls to the
 * platform's request.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { storeReview } from '@/platform/storeReview';
import { WithStore } from '@/state/testing';
import { useRequestAppReviewUseCase } from './useAppReview';

// Sets the date as well as the timers, so that days can pass within the test.
beforeEach(() => void vi.useFakeTimers({ now: Date.parse('2026-01-01') }));
afterEach(() => void vi.useRealTimers());

test('a requested prompt shows once, half a second later, and is not due again for 30 days', async () => {
  const prompt = vi.spyOn(storeReview, 'request');
  const { result } = renderHook(useRequestAppReviewUseCase, {
    wrapper: WithStore,
  });
  // Returns the total calls after 499 ms and after 500 ms. [0, 1] means the prompt came exactly at
  // the half second, [1, 1] that none was added.
  const show = async () => {
    await act(async () => {
      void result.current.showAppReview();
      await vi.advanceTimersByTimeAsync(499);
    });
    const early = prompt.mock.calls.length;
    await act(() => vi.advanceTimersByTimeAsync(1));
    return [early, prompt.mock.calls.length];
  };
  const request = () => act(() => result.current.requestAppReview());

  expect(await show()).toEqual([0, 0]);
  request();
  expect(await show()).toEqual([0, 1]);
  expect(await show()).toEqual([1, 1]);
  // 29 days after the first prompt, so still too early; 1 February is 31 days after it.
  vi.setSystemTime(Date.parse('2026-01-30'));
  request();
  expect(await show()).toEqual([1, 1]);
  vi.setSystemTime(Date.parse('2026-02-01'));
  request();
  expect(await show()).toEqual([1, 2]);
});
