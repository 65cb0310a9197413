let tell: () => void;

/**
 * Resolves once the first screen has been painted. Work that no screen waits for starts after it, so as not to delay
 * it.
 */
export const firstFrame = new Promise<void>(resolve => {
  tell = resolve;
});

/** Called when the first screen has been rendered: the next frame shows it. */
export function awaitFirstFrame(): void {
  requestAnimationFrame(() => setTimeout(tell));
}
