import { Fragment, type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { i18n } from './i18n';

interface Props {
  /** What is under way would be lost. Until the content is closed, it keeps what it has drawn. */
  isUnderWay?: () => boolean;
  children: ReactNode;
}

/**
 * Starts its content anew when the language or the number format changes. The compiler keeps the texts and amounts that
 * a component has drawn: "1.234" and "1,234" would stand side by side, and one of them is a thousand times the other.
 */
export function Rewritten({ isUnderWay, children }: Props) {
  const version = useSyncExternalStore(i18n.subscribe, i18n.getVersion);
  const [drawn, setDrawn] = useState({ version, key: version });
  if (drawn.version !== version) setDrawn({ version, key: isUnderWay?.() ? drawn.key : version });
  return <Fragment key={drawn.key}>{children}</Fragment>;
}

let shownOnce = 0;

/** Called by what can't be shown a second time: what becomes of a payment, or a new recovery phrase. */
export function useShownOnce(): void {
  useEffect(() => {
    shownOnce += 1;
    return () => {
      shownOnce -= 1;
    };
  }, []);
}

export const isAnythingShownOnce = (): boolean => shownOnce > 0;
