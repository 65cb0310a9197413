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

/** Returns a function that switches to another card, once all screens are rendered for it. */
export const useChangeCard = () => use(ChangeContext);

/**
 * Another card has other coins and another theme, so all screens are rendered again. That takes a while, and the app
 * must stay responsive. So the screens are prepared in the background, and the card changes when they are ready.
 */
export function CardChange({ children }: PropsWithChildren) {
  const current = useMainCardId();
  const [change, setChange] = useState<Change>();
  const [begin] = useState(() => (to: string, onChanged: () => void) => {
    const from = selectMainCardId(getStore().getState());
    startTransition(() => setChange({ from, to, onChanged }));
  });
  // If the card was changed otherwise in the meantime, that change wins.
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
