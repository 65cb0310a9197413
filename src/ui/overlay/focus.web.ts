import type { View } from 'react-native';
import type { ReturnFocus } from './focus';

export function leaveFocus(): ReturnFocus {
  const focused = document.activeElement;
  return () => {
    if (focused instanceof HTMLElement && focused.isConnected) focused.focus({ preventScroll: true });
  };
}

export function describeFocus(view: View | null, message = '') {
  // No prop of `View` can do this.
  (view as unknown as HTMLElement | null)?.setAttribute('aria-description', message);
}

/**
 * Focuses the overlay, so that Tab selects its first control, unless something inside has the focus. Screen readers then
 * read its label and description.
 */
export function enterFocus(view: View | null, _label: string, message?: string) {
  const element = view as unknown as HTMLElement | null;
  describeFocus(view, message);
  if (element && !element.contains(document.activeElement)) element.focus({ preventScroll: true });
}
