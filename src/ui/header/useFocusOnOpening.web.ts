import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';
import { runAfterNextFrame } from '@/utils/interactions';

/** Moves the focus to the new page, because keyboard users would otherwise stay on the hidden one. */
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
