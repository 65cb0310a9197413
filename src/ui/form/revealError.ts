import { createContext, type RefObject, use, useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** Scrolls a form until one of its views is in sight. */
export const RevealContext = createContext<(view: RefObject<View | null>) => void>(() => {});

/** For what says what is wrong: below the foot of a small phone, it would say so to nobody. */
export function useRevealed(isDue: boolean): RefObject<View | null> {
  const view = useRef<View>(null);
  const reveal = use(RevealContext);
  useEffect(() => {
    if (isDue) reveal(view);
  }, [isDue, reveal]);
  return view;
}
