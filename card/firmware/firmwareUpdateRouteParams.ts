import type { CardRepository } from '@/database/cards/cardRepository';
import { requireCurrentCardId, selectCurrentCardId } from '@/state/currentCard';
import type { RootState } from '@/state/store';
import { CardType, CardTypeMapper } from '@/utils/cardId';
import type { CardCommandOptions } from '../connection/cardSessions';
import type { ConnectedCardInfo } from '../services/cardInfo';
import { getNewSeVersion } from '../services/cardModels';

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
  /** Offers to make sure first that a backup card holds the same wallet. */
  checkBackupCard?: boolean;
  backupCardConfirmed?: boolean;
  /** Goes back to who has asked as soon as the card is updated. */
  goBackOnUpdated?: boolean;
  /** The routes that are told of the update, by their keys. */
  setupRoList?: { listRouteKey: string };
  changeRoPwdCheckCard?: { checkCardRouteKey: string };
}

/** What such a route is told. The time tells one report from the next. */
export interface FirmwareUpdateReport {
  cardId: string;
  timestamp: number;
}

interface RoCardToUpdate {
  cardId: string;
  /** 0 for a card that can't tell. */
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

/** How the card was being reached when it turned out to need new firmware. */
export type ConnectingMethod = 'ble' | 'nfc';

/** The card that an action was for, where it named one: it need not be the current card. */
export type ChosenCard = Pick<CardCommandOptions, 'cardId' | 'bleDeviceId' | 'nfcCardId' | 'skipVerify'>;

function findHeldCardId(state: RootState, { nfcCardId, skipVerify }: ChosenCard = {}): string | undefined {
  if (nfcCardId || skipVerify) return nfcCardId;
  const cardId = selectCurrentCardId(state);
  return cardId && CardTypeMapper.isRoCard(cardId) ? cardId : undefined;
}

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

  /** For the current card, when a feature needs newer firmware. */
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
      // A Ro card may have made its own seed without a phrase: a backup card is then the only other copy.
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

  /** For a card that still keeps what an earlier update has saved: a new one clears it up. */
  fromUnfinishedUpdate: (cardId: string): FirmwareUpdateRouteParams => ({
    ...fromRoCard({ cardId, seVersion: getNewSeVersion(CardType.RO) }),
    forceUpdateSE: true,
  }),

  /**
   * For a card without its main applet: the one that was asked for, or else the current one. Where any card could be
   * held to the phone, nobody knows which one it was.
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
