import { type ReactElement, useDeferredValue } from 'react';

/** Renders its content later and with pauses, so that the phone can react to presses meanwhile. */
export const Late = ({ children }: { children: ReactElement }) =>
  useDeferredValue(true, false) ? children : null;
