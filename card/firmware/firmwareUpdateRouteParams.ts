import type { CardRepository } from '@/database/cards/cardRepository';
import { requireCurrentCardId, selectCurrentCardId } from '@/state/currentCard';
import type { RootState } from '@/state/store';
import { CardType, CardTypeMapper } from '@/utils/cardId';
import type { CardCommandOptions } from '../connection/cardSessions';
import type { ConnectedCardInfo } from '../services/cardInfo';

/** What the firmware update screen is handed. */
export interface FirmwareUpdateRouteParams {
  cardType: CardType;
  /** Absent for a card that cannot tell its ID. */
  cardId?: string | undefined;
  /** Of a card over Bluetooth LE. */
  bleDeviceId?: string | undefined;
  /** A card that holds a wallet must know this application. */
  checkCardRecognized: boolean;
  /** Installs the firmware also when the card's is not older. */
  forceUpdateSE: boolean;
  currentSeVersion: number;
  currentMcuVersion: string;
}

/** How the card was being reached when it turned out to need new firmware. */
export type ConnectingMethod = 'ble' | 'nfc';

/** The card that an action was for, where it named one: it need not be the current card. */
export type ChosenCard = Pick<CardCommandOptions, 'cardId' | 'bleDeviceId'>;

export const FirmwareUpdateRouteParamsService = {
  /** For a card that has just told what it is. */
  fromCardInfo: (card: ConnectedCardInfo, bleDeviceId?: string): FirmwareUpdateRouteParams => ({
    cardType: CardTypeMapper.mapFromCardId(card.cardId),
    cardId: card.cardId,
    bleDeviceId,
    checkCardRecognized: true,
    forceUpdateSE: false,
    currentSeVersion: card.SEVersion,
    currentMcuVersion: card.MCUVersion,
  }),

  /** For the current card, which something is too new for. */
  fromFirmwareUpdateRequiredAlert(state: RootState, cards: CardRepository): FirmwareUpdateRouteParams {
    const cardId = requireCurrentCardId(state, 'fromFirmwareUpdateRequiredAlert');
    const card = cards.findOneById(cardId);
    return {
      cardType: CardTypeMapper.mapFromCardId(cardId),
      cardId,
      bleDeviceId: card?.bleDeviceId,
      checkCardRecognized: true,
      forceUpdateSE: false,
      currentSeVersion: card?.seVersion ?? 0,
      currentMcuVersion: card?.mcuVersion ?? '',
    };
  },

  /** For a card without its main applet: the one that was asked for, or else the current one. */
  fromNoAppletErrorAlert(
    state: RootState,
    cards: CardRepository,
    connectingMethod: ConnectingMethod,
    setupUvoInfo?: ChosenCard,
  ): FirmwareUpdateRouteParams {
    const isBle = connectingMethod === 'ble';
    const cardId = (isBle && setupUvoInfo?.cardId) || selectCurrentCardId(state);
    const card = cardId ? cards.findOneById(cardId) : undefined;
    return {
      cardType: isBle && cardId ? CardTypeMapper.mapFromCardId(cardId) : CardType.RO,
      cardId,
      bleDeviceId: isBle ? (setupUvoInfo?.bleDeviceId ?? card?.bleDeviceId) : undefined,
      // Without its applet, it knows nobody.
      checkCardRecognized: false,
      forceUpdateSE: true,
      currentSeVersion: card?.seVersion ?? 0,
      currentMcuVersion: card?.mcuVersion ?? '',
    };
  },
};
