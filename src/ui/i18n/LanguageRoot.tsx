import type { ReactNode } from 'react';

/** Wraps the whole application. Phones apply language and direction by themselves. */
export function LanguageRoot({ children }: { children: ReactNode }) {
  return children;
}
