import { AccessibilityInfo, Keyboard, type View } from 'react-native';

/** Puts the focus back to where it was. */
export type ReturnFocus = () => void;

/**
 * Called before an overlay shows. The keyboard would cover a sheet, so it goes; a phone does not tell where its
 * screen reader stands, which finds its own way back.
 */
export function leaveFocus(): ReturnFocus {
  Keyboard.dismiss();
  return () => {};
}

/** Moves the screen reader into an overlay that has just been drawn. */
export function enterFocus(view: View | null) {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}
