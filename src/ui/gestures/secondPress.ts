import type { GestureResponderEvent } from 'react-native';
import { isScreenReaderOn } from '@/platform/screenReader';
import { ignoreNextPress } from './ignoreNextPress';

/** Between the beginnings of both presses, also of a slow finger. */
export const DOUBLE_PRESS_MS = 600;
/** How far a finger moves between them. */
const SAME_PLACE = 30;

let last = { timestamp: Number.NEGATIVE_INFINITY, pageX: 0, pageY: 0 };
let hasNews = false;

/** Something else can now lie where the last press was: another page, a sheet, the next step. */
export function noteNews(): void {
  hasNews = true;
}

/**
 * Whether a touch is the second one of a double press, and would fall on what has appeared in that place meanwhile. The root
 * view stops it then. It doesn't count as the last one: whoever presses "Back" on and on comes home.
 *
 * The phone gives each touch its time, so a busy application doesn't take a quick press for a slow one.
 */
export function isStraySecondPress({ nativeEvent: touch }: GestureResponderEvent): boolean {
  const isSecond =
    hasNews &&
    touch.timestamp - last.timestamp < DOUBLE_PRESS_MS &&
    Math.hypot(touch.pageX - last.pageX, touch.pageY - last.pageY) <= SAME_PLACE &&
    // iPhones press for VoiceOver by touching the screen.
    !isScreenReaderOn();
  if (isSecond) {
    ignoreNextPress();
    return true;
  }
  const { timestamp, pageX, pageY } = touch;
  last = { timestamp, pageX, pageY };
  hasNews = false;
  return false;
}
