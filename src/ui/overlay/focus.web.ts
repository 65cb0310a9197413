import type { View } from 'react-native';
import type { ReturnFocus } from './focus';

export function leaveFocus(): ReturnFocus {
  const focused = document.activeElement;
  return () => {
    if (focused instanceof HTMLElement && focused.isConnected) focused.focus({ preventScroll: true });
  };
}

/** Focuses the overlay, so that Tab selects its first control, unless something inside has the focus. */
export function enterFocus(view: View | null) {
  const element = view as unknown as HTMLElement | null;
  if (element && !element.contains(document.activeElement)) element.focus({ preventScroll: true });
}
