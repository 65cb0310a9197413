import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';
import { runAfterInteractions } from '@/utils/interactions';

/** Whoever uses the keys goes on from here: what was pressed on the page below has lost the focus to nobody. */
export function useFocusOnOpening(button: RefObject<View | null>, isWanted: boolean): void {
  useEffect(() => {
    if (!isWanted) return;
    runAfterInteractions(() => {
      const isFree = !document.activeElement || document.activeElement === document.body;
      if (isFree) (button.current as unknown as HTMLElement | null)?.focus({ preventScroll: true });
    });
  }, [button, isWanted]);
}
