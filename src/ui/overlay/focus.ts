import { AccessibilityInfo, type HostInstance, Keyboard, type View } from 'react-native';
import { announce } from '@/platform/screenReader';
import { lastPressed } from '@/ui/gestures/lastPress';
import { toListText } from '@/ui/i18n/listText';

/** Returns the focus to where it was. */
export type ReturnFocus = () => void;

/**
 * Waits until the phone shows what was just rendered. Until then, a new overlay doesn't exist for screen readers, and
 * the page below a closed one is still hidden from them.
 */
const whenShown = (action: () => void) => void setTimeout(action, 0);

/** The buttons that opened overlays, the latest last. */
let openers: readonly HostInstance[] = [];

/**
 * Called before an overlay opens. Closes the keyboard, which would cover a sheet, and once more when the overlay goes:
 * Android leaves it open if a focused field of the sheet goes with it. Screen readers then continue at the button that
 * opened it, or, if that has gone with an earlier sheet, at the one that opened that sheet. Left alone, iPhones begin at
 * the top of the page.
 */
export function leaveFocus(): ReturnFocus {
  Keyboard.dismiss();
  const button = lastPressed();
  const before = openers.filter(it => it !== button && it.isConnected);
  const buttons = button ? [...before, button] : before;
  openers = buttons;
  return () => {
    Keyboard.dismiss();
    whenShown(() => {
      const last = buttons.findLast(it => it.isConnected);
      if (last) AccessibilityInfo.sendAccessibilityEvent(last, 'focus');
    });
  };
}

/** Moves the screen reader to a new overlay and reads its texts. */
export function enterFocus(view: View | null, label: string, message?: string) {
  whenShown(() => {
    if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
    // The separator is a pause between a title without a full stop and what follows.
    announce(toListText([label, message]));
  });
}

/** Reads the new message of an overlay that was entered before. */
export function describeFocus(_view: View | null, message?: string) {
  if (message) announce(message);
}
