let tell: () => void;

/** Resolves once the first screen is on show. What nobody waits for begins then, and doesn't hold it up. */
export const firstFrame = new Promise<void>(resolve => {
  tell = resolve;
});

/** Called when the first screen has been rendered: the next frame shows it. */
export function awaitFirstFrame(): void {
  requestAnimationFrame(() => setTimeout(tell));
}
