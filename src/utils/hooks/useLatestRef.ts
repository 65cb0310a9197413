import { type RefObject, useRef } from 'react';

/** A ref to the value of the latest render, for functions that outlive a render. */
export function useLatestRef<T>(value: T): RefObject<T> {
  const ref = useRef(value);
  ref.current = value;
  return ref;
}
