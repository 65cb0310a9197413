import {
  createContext,
  type PropsWithChildren,
  startTransition,
  use,
  useEffect,
  useLayoutEffect,
  useState,
} from 'react';
import { currentCardActions, selectMainCardId, useMainCardId } from './currentCard';
import { ShownCardContext } from './hooks';
import { getStore } from './store';

interface Change {
  from: string | undefined;
  to: string;
  onChanged: () => void;
}

const ChangeContext = createContext((cardId: string, onChanged: () => void): void => {
  getStore().dispatch(currentCardActions.cardSwitched(cardId));
  onChanged();
});

/** Gives the function that makes another card the current one, as soon as all screens are drawn for it. */
export const useChangeCard = () => use(ChangeContext);

/**
 * Another card has other coins and another theme: all screens draw themselves anew. That takes a while, in which
 * presses are answered. So they are drawn for that card before it is the current one, and all show it at once.
 */
export function CardChange({ children }: PropsWithChildren) {
  const current = useMainCardId();
  const [change, setChange] = useState<Change>();
  const [begin] = useState(() => (to: string, onChanged: () => void) => {
    const from = selectMainCardId(getStore().getState());
    startTransition(() => setChange({ from, to, onChanged }));
  });
  // Otherwise something else has changed the card meanwhile: that holds.
  const isDue = !!change && change.from === current;
  useLayoutEffect(() => {
    if (isDue) getStore().dispatch(currentCardActions.cardSwitched(change.to));
  }, [isDue, change]);
  useEffect(() => {
    change?.onChanged();
    setChange(undefined);
  }, [change]);
  return (
    <ChangeContext value={begin}>
      <ShownCardContext value={isDue ? change.to : current}>{children}</ShownCardContext>
    </ChangeContext>
  );
}
