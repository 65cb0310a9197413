import type { HostInstance } from 'react-native';

let pressedAt = 0;
let pressed: HostInstance | undefined;

/** The time of the last touch, in milliseconds since 1970. 0 if there was none. */
export const lastPressAt = (): number => pressedAt;

/** For the root view, which sees every touch. */
export function notePress(): void {
  pressedAt = Date.now();
}

/** What was pressed last, by a finger or a screen reader. */
export const lastPressed = (): HostInstance | undefined => pressed;

export function notePressed(button: HostInstance): void {
  pressed = button;
}
