import { useCallback, useState } from 'react';

/** A set of values and how to put one in or take it out. Each change makes a new set. */
export function useToggleSet<T>(): [ReadonlySet<T>, (value: T) => void] {
  const [values, setValues] = useState<ReadonlySet<T>>(() => new Set());
  const toggle = useCallback((value: T) => {
    setValues(latest => {
      const next = new Set(latest);
      if (!next.delete(value)) next.add(value);
      return next;
    });
  }, []);
  return [values, toggle];
}
