import { useCallback, useState } from 'react';

/** A set, and a function that adds a value or removes it. Each change creates a new set. */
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
