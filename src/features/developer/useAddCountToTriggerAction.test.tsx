/*
 * Drives the tap handler with fake timers to pin down which pauses break a series of taps.
 */
import { renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { useAddCountToTriggerAction } from './useAddCountToTriggerAction';

afterEach(() => void vi.useRealTimers());

test.each([
  [3, [0, 599, 599], 1],
  [3, [0, 599, 600], 0],
  [3, [0, 600, 599, 599], 1],
  [3, [0, 1, 1, 1, 1], 1],
  [3, [0, 1, 1, 1, 1, 1], 2],
  [1, [0, 1], 2],
  [0, [0, 1, 1], 0],
])('of %i taps, pauses of %j run it %i times', (count, pauses, runs) => {
  vi.useFakeTimers();
  const action = vi.fn();
  const { result } = renderHook(() => useAddCountToTriggerAction(action, count));
  // Each pause comes before its tap: [0, 599, 600] taps at 0, 599 and 1199 ms. The last pause lets
  // the reset run first, so the third tap counts as one.
  for (const pause of pauses) {
    vi.advanceTimersByTime(pause);
    result.current();
  }
  expect(action).toHaveBeenCalledTimes(runs);
});
