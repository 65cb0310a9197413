import { createContext, type RefObject, use, useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** Scrolls the form until the given view is visible. */
export const RevealContext = createContext<(view: RefObject<View | null>) => void>(() => {});

/** For error messages, and for what an alert speaks of: on small phones, both could be hidden below the visible part. */
export function useRevealed(isDue: boolean): RefObject<View | null> {
  const view = useRef<View>(null);
  const reveal = use(RevealContext);
  useEffect(() => {
    if (isDue) reveal(view);
  }, [isDue, reveal]);
  return view;
}
