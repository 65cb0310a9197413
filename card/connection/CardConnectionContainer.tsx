import { type RefObject, useLayoutEffect, useRef } from 'react';
import { selectCurrentCardType } from '@/state/currentCard';
import { getStore } from '@/state/store';
import type { CardType } from '@/utils/cardId';
import { type CardLink, requireCardModel } from '../services/cardModels';
import {
  BleCardConnectionContainer,
  type ConnectionReactions,
  useExecuteBleCardCommandsRef,
} from './BleCardConnectionContainer';
import type { ExecuteCardCommands } from './cardSessions';

const notDrawn: ExecuteCardCommands = async () => {
  throw new Error('useExecuteCardCommandsRef >>> no CardConnectionContainer is drawn');
};

/** Runs actions on a card of any model, once it is handed to a `CardConnectionContainer`. */
export const useExecuteCardCommandsRef = () => useRef(notDrawn);

interface Props extends ConnectionReactions {
  /** The current card's when absent. */
  inputCardType?: CardType | undefined;
  executeCardCommandsRef: RefObject<ExecuteCardCommands>;
}

/** For screens that meet cards of any link: it only chooses the one that the card speaks. */
export function CardConnectionContainer({ inputCardType, executeCardCommandsRef, ...reactions }: Props) {
  const bluetooth = useExecuteBleCardCommandsRef();
  useLayoutEffect(() => {
    const executors: Partial<Record<CardLink, RefObject<ExecuteCardCommands>>> = { bluetooth };
    executeCardCommandsRef.current = async (action, options) => {
      const cardType = inputCardType ?? selectCurrentCardType(getStore().getState());
      if (!cardType) throw new Error('CardConnectionContainer: cardType is not found');
      const executor = executors[requireCardModel(cardType, 'CardConnectionContainer').link];
      if (!executor) throw new Error(`CardConnectionContainer: no way to a card of type ${cardType}`);
      return executor.current(action, options);
    };
  }, [inputCardType, executeCardCommandsRef, bluetooth]);
  return <BleCardConnectionContainer executeRef={bluetooth} {...reactions} />;
}
