import { AccessibilityInfo, Keyboard, type View } from 'react-native';
import { announce } from '@/platform/screenReader';

/** Returns the focus to where it was. */
export type ReturnFocus = () => void;

/**
 * Called before an overlay opens. Closes the keyboard, which would cover a sheet. Screen readers on phones
 * return to their position by themselves.
 */
export function leaveFocus(): ReturnFocus {
  Keyboard.dismiss();
  return () => {};
}

/** Moves the screen reader to a new overlay and reads its label. */
export function enterFocus(view: View | null, label?: string) {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  if (label) announce(label);
}
