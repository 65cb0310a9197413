import { type RefObject, useRef } from 'react';

/** A reference to what was given at the latest draw, for functions that outlive a draw. */
export function useLatestRef<T>(value: T): RefObject<T> {
  const ref = useRef(value);
  ref.current = value;
  return ref;
}
