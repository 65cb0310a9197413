import { useRef, useSyncExternalStore } from 'react';
import type { View } from 'react-native';
import { useScreenFocusEffect } from '@/ui/hooks/screenFocus';

/** The bottom edges of all visible titles below a header, in points from the top of the screen. */
const ends = new Map<object, number>();
const listeners = new Set<() => void>();

function keep(title: object, end: number | undefined): void {
  if (end === undefined) ends.delete(title);
  else ends.set(title, end);
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** The bottom edge of the area that toasts must not cover. 0 if the title is in the header. */
export const useTitleEnd = (): number => useSyncExternalStore(subscribe, () => Math.max(0, ...ends.values()));

/** For titles below the header. Toasts don't cover them while their page is visible. */
export function useFreeOfToasts() {
  const ref = useRef<View>(null);
  const isInSight = useRef(false);
  const onLayout = () =>
    ref.current?.measureInWindow((_x, y, _width, height) => {
      if (isInSight.current) keep(ref, y + height);
    });
  useScreenFocusEffect(isFocused => {
    isInSight.current = isFocused;
    if (isFocused) onLayout();
    else keep(ref, undefined);
  });
  return { ref, onLayout };
}
