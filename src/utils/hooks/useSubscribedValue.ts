import { useCallback, useMemo, useSyncExternalStore } from 'react';
import type { Subscribe } from '@/utils/listeners';
import { reuseEqual } from '@/utils/objects';

/**
 * What `getter` answers, read again after every change that `subscribe` tells of. Both must keep their identity
 * between renders: a new getter is read at once, a new subscribe function subscribes anew.
 */
export function useSubscribedValue<T>(getter: () => T, subscribe: Subscribe): T {
  const cell = useMemo(() => ({ value: getter() }), [getter]);
  const subscribeCell = useCallback(
    (listener: () => void) => {
      const read = () => {
        cell.value = reuseEqual(cell.value, getter());
      };
      // Something may have changed between the render and now.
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
