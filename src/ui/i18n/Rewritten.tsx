import { Fragment, type ReactNode, useSyncExternalStore } from 'react';
import { i18n } from './i18n';

/**
 * Starts its content anew when the language or the number format changes. The compiler keeps the texts and amounts that
 * a component has drawn: "1.234" and "1,234" would stand side by side, and one of them is a thousand times the other.
 */
export function Rewritten({ children }: { children: ReactNode }) {
  return <Fragment key={useSyncExternalStore(i18n.subscribe, i18n.getVersion)}>{children}</Fragment>;
}
