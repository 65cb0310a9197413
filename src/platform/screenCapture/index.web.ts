/** Browsers don't let a page prevent screenshots. */
export function usePreventScreenCapture(): void {}
