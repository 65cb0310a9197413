import type { View } from 'react-native';
import type { ReturnFocus } from './focus';

export function leaveFocus(): ReturnFocus {
  const focused = document.activeElement;
  return () => {
    if (focused instanceof HTMLElement && focused.isConnected) focused.focus({ preventScroll: true });
  };
}

/** Focuses the overlay itself, so that Tab leads to its first control; one that took the focus already keeps it. */
export function enterFocus(view: View | null) {
  const element = view as unknown as HTMLElement | null;
  if (element && !element.contains(document.activeElement)) element.focus({ preventScroll: true });
}
