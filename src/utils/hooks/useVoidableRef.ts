import { type RefObject, useRef } from 'react';

/** A reference that starts empty; its owner, or a component that it is handed to, sets and clears it. */
export function useVoidableRef<T>(): RefObject<T | undefined> {
  return useRef<T>(undefined);
}
