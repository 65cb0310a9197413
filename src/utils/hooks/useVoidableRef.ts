import { type RefObject, useRef } from 'react';

/** A ref that is initially undefined. */
export function useVoidableRef<T>(): RefObject<T | undefined> {
  return useRef<T>(undefined);
}
