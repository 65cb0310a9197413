/*
 * Renders small components and hooks to check when effects run, how state updates add up within
 * one event, and how throttling copes with a changed clock.
 */
import { act, render, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { useDidUpdateEffect, useMountEffect, useMountedState } from './lifecycle';
import { useThrottle } from './useThrottle';
import { useToggleSet } from './useToggleSet';

function Child({ onReady }: { onReady: (state: string) => void }) {
  // A child's effects run before its parent's, so the parent's setter is called before any
  // ordinary effect of the parent could have marked it as mounted.
  useMountEffect(() => onReady('ready'));
  return null;
}

function Parent() {
  const [state, setState] = useMountedState('waiting');
  return (
    <>
      {state}
      <Child onReady={setState} />
    </>
  );
}

test('a component has its child’s value after the first draw', () => {
  expect(render(<Parent />).container.textContent).toBe('ready');
});

test('useDidUpdateEffect skips the first draw', () => {
  const effect = vi.fn();
  const { rerender } = renderHook(({ value }) => useDidUpdateEffect(effect, [value]), {
    initialProps: { value: 1 },
  });
  expect(effect).not.toHaveBeenCalled();
  // An equal dependency must not run the effect, so only the change to 2 counts.
  rerender({ value: 1 });
  rerender({ value: 2 });
  expect(effect).toHaveBeenCalledOnce();
});

test('toggles of one event all count', () => {
  const { result } = renderHook(() => useToggleSet<string>());
  act(() => {
    // All three calls use the setter of the same render, so each has to build on the previous one:
    // BTC is added, then ETH, then BTC is removed.
    for (const value of ['BTC', 'ETH', 'BTC']) result.current[1](value);
  });
  expect([...result.current[0]]).toEqual(['ETH']);
});

test('useThrottle allows a press after the clock was set back', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const press = vi.fn();
  const { result } = renderHook(() => useThrottle(press, 500));
  result.current();
  // An hour back makes the elapsed time negative. The third press comes at the same frozen time as
  // the second and is dropped, which leaves two.
  vi.setSystemTime(Date.now() - 3_600_000);
  result.current();
  result.current();
  vi.useRealTimers();
  expect(press).toHaveBeenCalledTimes(2);
});
