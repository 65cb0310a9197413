import { AccessibilityInfo } from 'react-native';

/** Reads a text to users who can't see the screen. On iOS, it waits until the current text is finished. */
export function announce(text: string): void {
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}

let isOn = false;
const note = (isEnabled: boolean) => {
  isOn = isEnabled;
};
AccessibilityInfo.addEventListener('screenReaderChanged', note);
AccessibilityInfo.isScreenReaderEnabled().then(note, () => {});

/** Whether the phone's screen reader runs. False until the phone has said so, a moment after the start. */
export const isScreenReaderOn = (): boolean => isOn;
