import { useCallback, useMemo, useSyncExternalStore } from 'react';
import type { Subscribe } from '@/utils/listeners';
import { reuseEqual } from '@/utils/objects';

/**
 * The result of `getter`, updated after every change that `subscribe` reports. Both must be the same functions at each
 * render, unless the source changes.
 */
export function useSubscribedValue<T>(getter: () => T, subscribe: Subscribe): T {
  const cell = useMemo(() => ({ value: getter() }), [getter]);
  const subscribeCell = useCallback(
    (listener: () => void) => {
      const read = () => {
        cell.value = reuseEqual(cell.value, getter());
      };
      // The value may have changed since the render.
      read();
      return subscribe(() => {
        read();
        listener();
      });
    },
    [cell, getter, subscribe],
  );
  return useSyncExternalStore(subscribeCell, () => cell.value);
}
