import type { CardRepository } from '@/database/cards/cardRepository';
import { requireCurrentCardId, selectCurrentCardId } from '@/state/currentCard';
import type { RootState } from '@/state/store';
import { CardType, CardTypeMapper } from '@/utils/cardId';
import type { CardCommandOptions } from '../connection/cardSessions';
import type { ConnectedCardInfo } from '../services/cardInfo';
import { getNewSeVersion } from '../services/cardModels';

/** The parameters of the firmware update screen. */
export interface FirmwareUpdateRouteParams {
  cardType: CardType;
  /** Absent if the card can't return its ID. */
  cardId?: string | undefined;
  /** Only for Bluetooth LE cards. */
  bleDeviceId?: string | undefined;
  /** A card with a wallet must be paired with this app. */
  checkCardRecognized: boolean;
  /** Installs the firmware even if the card's isn't older. */
  forceUpdateSE: boolean;
  currentSeVersion: number;
  currentMcuVersion: string;
  /** Offers to check first that a backup card has the same wallet. */
  checkBackupCard?: boolean;
  backupCardConfirmed?: boolean;
  /** Returns to the previous screen when the update is done. */
  goBackOnUpdated?: boolean;
  /** Keys of the routes that are notified after the update. */
  setupRoList?: { listRouteKey: string };
  changeRoPwdCheckCard?: { checkCardRouteKey: string };
}

/** The notification for these routes. The timestamp distinguishes repeated ones. */
export interface FirmwareUpdateReport {
  cardId: string;
  timestamp: number;
}

interface RoCardToUpdate {
  cardId: string;
  /** 0 if it's unknown. */
  seVersion: number;
}

const fromRoCard = ({ cardId, seVersion }: RoCardToUpdate): FirmwareUpdateRouteParams => ({
  cardType: CardType.RO,
  cardId,
  checkCardRecognized: true,
  forceUpdateSE: false,
  currentSeVersion: seVersion,
  currentMcuVersion: '0',
  goBackOnUpdated: true,
});

/** How the card was connected when it turned out that it needs new firmware. */
export type ConnectingMethod = 'ble' | 'nfc';

/** The card that an action was for, if it was specified. It may not be the current card. */
export type ChosenCard = Pick<CardCommandOptions, 'cardId' | 'bleDeviceId' | 'nfcCardId' | 'skipVerify'>;

function findHeldCardId(
  state: RootState,
  { nfcCardId, skipVerify, cardId = selectCurrentCardId(state) }: ChosenCard = {},
): string | undefined {
  if (nfcCardId || skipVerify) return nfcCardId;
  return cardId && CardTypeMapper.isRoCard(cardId) ? cardId : undefined;
}

export const FirmwareUpdateRouteParamsService = {
  /** For a card that has just returned its state. */
  fromCardInfo: (card: ConnectedCardInfo, bleDeviceId?: string): FirmwareUpdateRouteParams => ({
    cardType: CardTypeMapper.mapFromCardId(card.cardId),
    cardId: card.cardId,
    bleDeviceId,
    checkCardRecognized: true,
    forceUpdateSE: false,
    currentSeVersion: card.SEVersion,
    currentMcuVersion: card.MCUVersion,
  }),

  /** For the current card by default, when a feature needs newer firmware. */
  fromFirmwareUpdateRequiredAlert(
    state: RootState,
    cards: CardRepository,
    cardId = requireCurrentCardId(state, 'fromFirmwareUpdateRequiredAlert'),
  ): FirmwareUpdateRouteParams {
    const card = cards.findOneById(cardId);
    return {
      cardType: CardTypeMapper.mapFromCardId(cardId),
      cardId,
      bleDeviceId: card?.bleDeviceId,
      checkCardRecognized: true,
      forceUpdateSE: false,
      currentSeVersion: card?.seVersion ?? 0,
      currentMcuVersion: card?.mcuVersion ?? '',
      // If a Ro card created its own seed, there is no recovery phrase, and a backup card is the only other copy.
      checkBackupCard: CardTypeMapper.isRoCard(cardId),
    };
  },

  /** For one of the cards that are being set up. */
  fromSetupRoFirmwareUpdateList: (card: RoCardToUpdate, listRouteKey: string): FirmwareUpdateRouteParams => ({
    ...fromRoCard(card),
    setupRoList: { listRouteKey },
  }),

  /** For one of the cards whose password is to be changed. */
  fromChangeRoPwdCheckCard: (card: RoCardToUpdate, checkCardRouteKey: string): FirmwareUpdateRouteParams => ({
    ...fromRoCard(card),
    changeRoPwdCheckCard: { checkCardRouteKey },
  }),

  /** For a card with an old backup from an interrupted update. A new update removes it. */
  fromUnfinishedUpdate: (cardId: string): FirmwareUpdateRouteParams => ({
    ...fromRoCard({ cardId, seVersion: getNewSeVersion(CardType.RO) }),
    forceUpdateSE: true,
  }),

  /**
   * For a card without its main applet: the requested one, or else the current one. If any card could be used, it's
   * unknown which one it was.
   */
  fromNoAppletErrorAlert(
    state: RootState,
    cards: CardRepository,
    connectingMethod: ConnectingMethod,
    setupUvoInfo?: ChosenCard,
  ): FirmwareUpdateRouteParams {
    const isBle = connectingMethod === 'ble';
    const cardId = isBle
      ? setupUvoInfo?.cardId || selectCurrentCardId(state)
      : findHeldCardId(state, setupUvoInfo);
    const card = cardId ? cards.findOneById(cardId) : undefined;
    return {
      cardType: isBle && cardId ? CardTypeMapper.mapFromCardId(cardId) : CardType.RO,
      cardId,
      bleDeviceId: isBle ? (setupUvoInfo?.bleDeviceId ?? card?.bleDeviceId) : undefined,
      // Without its main applet, the card can't recognise any app.
      checkCardRecognized: false,
      forceUpdateSE: true,
      currentSeVersion: card?.seVersion ?? 0,
      currentMcuVersion: card?.mcuVersion ?? '',
    };
  },
};
