let tell: () => void;

/**
 * Resolves once the first screen is painted. Work that no screen needs starts after it, so that it doesn't delay the
 * first screen.
 */
export const firstFrame = new Promise<void>(resolve => {
  tell = resolve;
});

/** Called when the first screen is rendered. It is painted in the next frame. */
export function awaitFirstFrame(): void {
  requestAnimationFrame(() => setTimeout(tell));
}
