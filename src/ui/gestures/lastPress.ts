let pressedAt = 0;

/** When a finger last came down anywhere, in milliseconds since 1970; 0 until one has. */
export const lastPressAt = (): number => pressedAt;

/** For the view around everything: it hears of each press, and takes none. */
export function notePress(): boolean {
  pressedAt = Date.now();
  return false;
}
