import { useCallback, useRef } from 'react';
import { useLatestRef } from './useLatestRef';

/**
 * Keeps a double tap from starting an action twice: a call within `interval` milliseconds of the last run is dropped.
 * The returned function keeps its identity, and calls the callback of the latest render.
 */
export function useThrottle<Args extends unknown[]>(callback: (...args: Args) => void, interval: number) {
  const latest = useLatestRef(callback);
  const lastRunAt = useRef(0);
  const fixedInterval = useRef(interval).current;
  return useCallback(
    (...args: Args) => {
      const now = Date.now();
      const elapsed = now - lastRunAt.current;
      // Negative when the clock was set back: the button must not stay blocked until it has caught up.
      if (elapsed >= 0 && elapsed <= fixedInterval) return;
      lastRunAt.current = now;
      latest.current(...args);
    },
    [latest, fixedInterval],
  );
}
