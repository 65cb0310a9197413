/** A page has no say in what is pictured of it. */
export function usePreventScreenCapture(): void {}
