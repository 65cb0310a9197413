import { useCallback, useRef } from 'react';
import { useLatestRef } from './useLatestRef';

/**
 * Prevents a double tap from starting an action twice: calls within `interval` milliseconds of the last run are
 * dropped. The returned function stays the same, and calls the latest callback.
 */
export function useThrottle<Args extends unknown[]>(callback: (...args: Args) => void, interval: number) {
  const latest = useLatestRef(callback);
  const lastRunAt = useRef(0);
  const fixedInterval = useRef(interval).current;
  return useCallback(
    (...args: Args) => {
      const now = Date.now();
      const elapsed = now - lastRunAt.current;
      // Negative if the clock was set back. The button must not be blocked until it has caught up.
      if (elapsed >= 0 && elapsed <= fixedInterval) return;
      lastRunAt.current = now;
      latest.current(...args);
    },
    [latest, fixedInterval],
  );
}
