import { type ReactElement, useDeferredValue } from 'react';

/** Content that comes a moment after what is around it, drawn in slices: between them the phone answers other things. */
export const Late = ({ children }: { children: ReactElement }) =>
  useDeferredValue(true, false) ? children : null;
