import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';
import { runAfterNextFrame } from '@/utils/interactions';

/** Whoever uses the keys goes on from here: what was pressed on the page below is out of sight by then. */
export function useFocusOnOpening(button: RefObject<View | null>, isWanted: boolean): void {
  useEffect(() => {
    if (!isWanted) return;
    return runAfterNextFrame(() => {
      const { activeElement, body } = document;
      const isFree = !activeElement || activeElement === body || activeElement.checkVisibility?.() === false;
      if (isFree) (button.current as unknown as HTMLElement | null)?.focus({ preventScroll: true });
    });
  }, [button, isWanted]);
}
