/** Nothing to do: browsers read elements with the roles "alert" and "status" by themselves. */
export function announce(_text: string): void {}

/** Browsers don't tell. */
export const isScreenReaderOn = (): boolean => false;
