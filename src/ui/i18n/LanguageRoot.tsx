import type { ReactNode } from 'react';

/** Stands around the whole application. Phones know language and direction by themselves. */
export function LanguageRoot({ children }: { children: ReactNode }) {
  return children;
}
