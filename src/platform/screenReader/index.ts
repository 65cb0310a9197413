import { AccessibilityInfo } from 'react-native';

/** Reads a text to users who can't see the screen. On iOS, it waits until the current text is finished. */
export function announce(text: string): void {
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}
