/** Entry point for the rest of the app: a card service for each model, and the transport of the current card. */
import type { Transport } from 'card-sdk';
import { selectCurrentCardType } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { CardType, CardTypeMapper } from '@/utils/cardId';
import { ObjectUtils } from '@/utils/objects';
import { getBleService } from './bluetooth/bleService';
import { hasCardCommands } from './hasCardCommands';
import { getJcvmTransportSource, isJcvmEnabled } from './jcvm/jcvm';
import { appKeyPair } from './keys/appKeyPair';
import { NfcManager } from './nfc/nfcManager';
import type { NfcTransport } from './nfc/nfcTransport';
import { ApduManager, type AppKeyPair } from './services/apduManager';
import { CardService } from './services/cardService';
import type { CommandManager, TransportSource } from './services/commandManager';
import { MApduManager } from './services/mApduManager';

interface CardAccess {
  getTransportSource(): TransportSource;
  /** The model's command set. */
  createCommands(getKeyPair: () => Promise<AppKeyPair>): CommandManager;
}

export const getNfcTransport = (): NfcTransport => NfcManager.getInstance().transport;

const getRoTransportSource = (): TransportSource =>
  isJcvmEnabled() ? getJcvmTransportSource() : getNfcTransport();

/** How each model is connected, and which commands it has. Other differences are in `services/cardModels`. */
const access: Partial<Record<CardType, CardAccess>> = {
  [CardType.UVO]: {
    getTransportSource: getBleService,
    createCommands: getKeyPair => new ApduManager(getBleService(), getKeyPair),
  },
  [CardType.RO]: {
    getTransportSource: getRoTransportSource,
    createCommands: getKeyPair => new ApduManager(getRoTransportSource(), getKeyPair),
  },
  [CardType.M]: {
    getTransportSource: getBleService,
    createCommands: getKeyPair => new MApduManager(getBleService(), getKeyPair),
  },
};

const requireAccess = (cardType: CardType): CardAccess =>
  ObjectUtils.checkNotNil(access[cardType], `getCardService >>> no way to a card of type ${cardType}`);

/** The cards that sessions are using, the latest last. */
const inUse: { cardType: CardType }[] = [];

/** Until the work has ended, its card is the current one, whichever wallet is open. */
export async function workOnCard<T>(cardType: CardType, work: () => Promise<T>): Promise<T> {
  const own = { cardType };
  inUse.push(own);
  try {
    return await work();
  } finally {
    inUse.splice(inUse.indexOf(own), 1);
  }
}

const currentCardType = (): CardType =>
  ObjectUtils.checkNotNil(
    inUse.at(-1)?.cardType ?? selectCurrentCardType(getStore().getState()),
    'getCardService >>> there is no current card',
  );

const services = new Map<CardType, CardService>();

export function getCardServiceByCardType(cardType: CardType): CardService {
  if (!hasCardCommands) throw new Error("This version of the application can't use cards");
  const service =
    services.get(cardType) ??
    new CardService(cardType, requireAccess(cardType).createCommands(appKeyPair.get()));
  services.set(cardType, service);
  return service;
}

export const getCardServiceByCardId = (cardId: string): CardService =>
  getCardServiceByCardType(CardTypeMapper.mapFromCardId(cardId));

/** The service for the card that is held to the phone. */
export const getRoCardService = (): CardService => getCardServiceByCardType(CardType.RO);

/** The service for the card that is in use, or else for the selected one. */
export const getCardService = (): CardService => getCardServiceByCardType(currentCardType());

/** The link to a model's cards, whichever other cards are in use. */
export const getTransportByCardType = (cardType: CardType): Transport =>
  requireAccess(cardType).getTransportSource().getTransport();

/** The link that a wallet signs, derives addresses and reads keys by. */
export const getTransportByCardId = (cardId: string): Transport =>
  getTransportByCardType(CardTypeMapper.mapFromCardId(cardId));

/** The link to the card that is held to the phone. */
export const getRoTransport = (): Transport => getTransportByCardType(CardType.RO);

/** The link to the card that is in use, or else to the selected one. */
export const getCurrentTransport = (): Transport => getTransportByCardType(currentCardType());
