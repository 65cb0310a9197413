/** Where everybody else gets at a card: one service for each model, and the way to the current card. */
import type { Transport } from 'card-sdk';
import { selectCurrentCardType } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { CardType, CardTypeMapper } from '@/utils/cardId';
import { ObjectUtils } from '@/utils/objects';
import { lazy } from '@/utils/singleton';
import { getBleService } from './bluetooth/bleService';
import { appKeyPair } from './keys/appKeyPair';
import { ApduManager } from './services/apduManager';
import { CardService } from './services/cardService';
import type { TransportSource } from './services/commandManager';

interface CardAccess {
  getTransportSource(): TransportSource;
  getService(): CardService;
}

const overTransport = (cardType: CardType, getTransportSource: () => TransportSource): CardAccess => ({
  getTransportSource,
  getService: lazy(() => new CardService(cardType, new ApduManager(getTransportSource(), appKeyPair.get()))),
});

/** How each model is reached. */
const access: Partial<Record<CardType, CardAccess>> = {
  [CardType.UVO]: overTransport(CardType.UVO, getBleService),
};

const requireAccess = (cardType: CardType): CardAccess =>
  ObjectUtils.checkNotNil(access[cardType], `getCardService >>> no way to a card of type ${cardType}`);

const currentCardType = (): CardType =>
  ObjectUtils.checkNotNil(
    selectCurrentCardType(getStore().getState()),
    'getCardService >>> there is no current card',
  );

export const getCardServiceByCardType = (cardType: CardType): CardService =>
  requireAccess(cardType).getService();

export const getCardServiceByCardId = (cardId: string): CardService =>
  getCardServiceByCardType(CardTypeMapper.mapFromCardId(cardId));

/** The service of the card that is being connected, or else of the selected one. */
export const getCardService = (): CardService => getCardServiceByCardType(currentCardType());

/** What signs, derives addresses and reads keys goes through this. */
export const getCurrentTransport = (): Transport =>
  requireAccess(currentCardType()).getTransportSource().getTransport();
