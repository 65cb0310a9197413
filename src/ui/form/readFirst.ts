import { createContext, use, useLayoutEffect } from 'react';

/** Notes something that must be read before a button of the form is pressed. Returns how to take it back. */
export const ReadFirstContext = createContext<() => () => void>(() => () => {});

/**
 * For warnings: while they are shown, the buttons of the form around them come at its end. On small phones, and with
 * the keyboard open, nobody reaches them without having passed the warning.
 */
export function useReadFirst(isDue = true): void {
  const note = use(ReadFirstContext);
  useLayoutEffect(() => (isDue ? note() : undefined), [isDue, note]);
}
