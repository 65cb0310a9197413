import { AccessibilityInfo, Keyboard, type View } from 'react-native';
import { announce } from '@/platform/screenReader';
import { toListText } from '@/ui/i18n/listText';

/** Returns the focus to where it was. */
export type ReturnFocus = () => void;

/**
 * Called before an overlay opens. Closes the keyboard, which would cover a sheet, and once more when the overlay goes:
 * Android leaves it open if a focused field of the sheet goes with it. Screen readers on phones return to their position
 * by themselves.
 */
export function leaveFocus(): ReturnFocus {
  Keyboard.dismiss();
  return () => Keyboard.dismiss();
}

/** Moves the screen reader to a new overlay and reads its texts. */
export function enterFocus(view: View | null, label: string, message?: string) {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  // The separator is a pause between a title without a full stop and what follows.
  announce(toListText([label, message]));
}

/** Reads the new message of an overlay that was entered before. */
export function describeFocus(_view: View | null, message?: string) {
  if (message) announce(message);
}
