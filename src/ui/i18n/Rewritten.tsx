import {
  createContext,
  Fragment,
  type ReactNode,
  use,
  useEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { i18n } from './i18n';

interface Place {
  /** How much in it can't be shown a second time. */
  shownOnce: number;
  above?: Place;
}

const PlaceContext = createContext<Place | undefined>(undefined);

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
  const above = use(PlaceContext);
  const [place] = useState<Place>(() => ({ shownOnce: 0, above }));
  const [drawn, setDrawn] = useState({ version, key: version });
  if (drawn.version !== version) {
    const isKept = place.shownOnce > 0 || isUnderWay?.();
    setDrawn({ version, key: isKept ? drawn.key : version });
  }
  return (
    <PlaceContext value={place}>
      <Fragment key={drawn.key}>{children}</Fragment>
    </PlaceContext>
  );
}

/**
 * Called by what can't go on after it was closed: the result of a payment, an order that was just paid, a new recovery phrase,
 * the connection to an app.
 */
export function useShownOnce(): void {
  const place = use(PlaceContext);
  useEffect(() => {
    const count = (change: number) => {
      for (let one = place; one; one = one.above) one.shownOnce += change;
    };
    count(1);
    return () => count(-1);
  }, [place]);
}
