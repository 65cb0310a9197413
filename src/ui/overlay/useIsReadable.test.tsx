/*
 * Checks when a question becomes answerable, with timeouts and animation frames both driven by
 * hand. The same steps run twice, the second time after a lock has covered and uncovered the
 * question, to show that the wait starts again from zero.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { CoveredContext } from './coveredContext';
import { useIsReadable } from './useIsReadable';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('a question can be answered half a second after it was drawn, also by a slow phone, and after the lock', () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const frames = vi.spyOn(globalThis, 'requestAnimationFrame').mockReturnValue(0);
  // The mocked `requestAnimationFrame` only records its callback, so a frame is drawn when this
  // calls the latest one.
  const draw = () => frames.mock.lastCall?.[0](0);
  const pass = (ms: number) => act(() => void vi.advanceTimersByTime(ms));
  let isLocked = false;
  const { result, rerender } = renderHook(() => useIsReadable(), {
    wrapper: ({ children }) => <CoveredContext value={isLocked}>{children}</CoveredContext>,
  });
  for (const _ of ['at first', 'after the lock']) {
    // A whole second without a frame must not count: after the draw, 490 ms is still too early and
    // 510 ms is enough.
    pass(1000);
    draw();
    pass(490);
    expect(result.current).toBe(false);
    pass(20);
    expect(result.current).toBe(true);
    isLocked = true;
    rerender();
    expect(result.current).toBe(false);
    isLocked = false;
    rerender();
  }
});
