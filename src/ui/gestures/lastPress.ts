let pressedAt = 0;

/** The time of the last touch, in milliseconds since 1970. 0 if there was none. */
export const lastPressAt = (): number => pressedAt;

/** For the root view, which sees every touch. Returns false, so that other views still handle it. */
export function notePress(): boolean {
  pressedAt = Date.now();
  return false;
}
