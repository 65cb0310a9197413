import { type RefObject, useLayoutEffect, useRef } from 'react';
import { selectCurrentCardType } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { type CardType, CardTypeMapper } from '@/utils/cardId';
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from '../nfc/NfcCardScannerContainer';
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

/**
 * A ref to a function that runs actions on a card of any model. It works once it was passed to a
 * `CardConnectionContainer`.
 */
export const useExecuteCardCommandsRef = () => useRef(notDrawn);

interface Props extends ConnectionReactions {
  /** By default, that of the card in the options, or else of the current one. */
  inputCardType?: CardType | undefined;
  executeCardCommandsRef: RefObject<ExecuteCardCommands>;
}

/** For screens that support all models: uses Bluetooth LE or NFC, depending on the card. */
export function CardConnectionContainer({ inputCardType, executeCardCommandsRef, ...reactions }: Props) {
  const bluetooth = useExecuteBleCardCommandsRef();
  const nfc = useExecuteNfcCardCommandsRef();
  useLayoutEffect(() => {
    const executors: Record<CardLink, RefObject<ExecuteCardCommands>> = { bluetooth, nfc };
    executeCardCommandsRef.current = async (action, options) => {
      const cardType =
        inputCardType ??
        (options?.cardId
          ? CardTypeMapper.mapFromCardId(options.cardId)
          : selectCurrentCardType(getStore().getState()));
      if (!cardType) throw new Error('CardConnectionContainer: cardType is not found');
      return executors[requireCardModel(cardType, 'CardConnectionContainer').link].current(action, options);
    };
  }, [inputCardType, executeCardCommandsRef, bluetooth, nfc]);
  return (
    <>
      <BleCardConnectionContainer executeRef={bluetooth} {...reactions} />
      <NfcCardScannerContainer executeRef={nfc} {...reactions} />
    </>
  );
}
