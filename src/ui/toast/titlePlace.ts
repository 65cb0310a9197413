import { useRef, useSyncExternalStore } from 'react';
import type { View } from 'react-native';
import { useScreenFocusEffect } from '@/ui/hooks/screenFocus';

/** Where the titles in sight end that stand below the header, in points from the top of the phone. */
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

/** What no toast may cover; 0 where the header has the title. */
export const useTitleEnd = (): number => useSyncExternalStore(subscribe, () => Math.max(0, ...ends.values()));

/** For the view of a title below the header: toasts leave it free while its page is in sight. */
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
