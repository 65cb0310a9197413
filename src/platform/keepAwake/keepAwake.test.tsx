/*
 * Runs two holders of the screen on fake timers: a page that may hold it for 30 minutes and a card
 * that may for 5, whose need is switched off and on. The mocked library does nothing but count
 * calls.
 */
import { renderHook } from '@testing-library/react';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { expect, test, vi } from 'vitest';
import { MINUTE } from '@/utils/time';
import { useKeepAwake } from './keepAwake';

vi.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: vi.fn(async () => {}),
  deactivateKeepAwake: vi.fn(async () => {}),
}));

/**
 * Only the first holder activates and only the last one releases, so the counts differ by one
 * while the screen is held.
 */
const isAwake = () =>
  vi.mocked(activateKeepAwakeAsync).mock.calls.length > vi.mocked(deactivateKeepAwake).mock.calls.length;

test('a phone that lies open falls asleep in the end, also while its card is asked again and again', () => {
  vi.useFakeTimers();
  const page = renderHook(() => useKeepAwake(30 * MINUTE));
  const { rerender } = renderHook(({ isAsked }) => useKeepAwake(5 * MINUTE, isAsked), {
    initialProps: { isAsked: true },
  });
  // Each round is 500 ms of need and then a gap of no time. That is below the hook's pause, so the
  // card's 5 minutes don't start afresh.
  const askFor = (minutes: number) => {
    for (const end = Date.now() + minutes * MINUTE; Date.now() < end; ) {
      vi.advanceTimersByTime(500);
      rerender({ isAsked: false });
      rerender({ isAsked: true });
    }
  };
  askFor(29);
  expect(isAwake()).toBe(true);
  // 29 + 2 = 31 minutes exceed the page's 30, and the card's 5 ended long before.
  askFor(2);
  expect(isAwake()).toBe(false);

  // Its owner asks the card for something else.
  rerender({ isAsked: false });
  vi.advanceTimersByTime(MINUTE);
  // A gap of a minute is longer than the pause, so the card gets 5 new minutes, of which 4 pass.
  rerender({ isAsked: true });
  vi.advanceTimersByTime(4 * MINUTE);
  expect(isAwake()).toBe(true);
  rerender({ isAsked: false });
  expect(isAwake()).toBe(false);
  page.unmount();
  vi.useRealTimers();
});
