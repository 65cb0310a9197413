import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import type { CardCommandOptions, ExecuteCardCommands } from 'card/connection/cardSessions';
import {
  DeviceChangedError,
  FirmwareUpdateFailCheckCardIdError,
  FirmwareUpdateFailError,
} from 'card/errors/cardErrors';
import { keep, note } from 'card/note';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { mustKeepSeVersion } from 'card/services/cardModels';
import { CardService, type FirmwareUpdateResult } from 'card/services/cardService';
import { CardUtils } from 'card/services/cardUtils';
import type { IgnoredBackupErrors } from 'card/services/commandManager';
import { NO_APPLET } from 'card-sdk/ota/selectApplet';
import { BACKUP_VERSION } from 'qdm-sdk/version.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { CardType } from '@/utils/cardId';
import { messageOf } from '@/utils/texts';
import { UpdateEmptiesCardError, UserShouldInputCardIdError } from './firmwareUpdateRules';

export interface RunnerOptions {
  testMode: boolean;
  cardId?: string | undefined;
  /** Entered by the user if the card's ID can't be read. */
  inputCardId?: string | undefined;
  cardType: CardType;
  /** Requires that a card with a wallet is paired with this phone. */
  checkCardRecognized: boolean;
  forceUpdateSE: boolean;
  ignoreBackupErrors: IgnoredBackupErrors;
  /** The user has agreed that the wallet on the card is erased. */
  acceptsLoss?: boolean | undefined;
}

/** The connection to the card, and its last known versions. */
export interface RunInput {
  execute: ExecuteCardCommands;
  bleDeviceId?: string | undefined;
  currentSeVersion: number;
  currentMcuVersion: string;
}

export interface RunCallbacks {
  onReadCardInfoStarted: () => void;
  onReadCardInfoEnded: () => void;
  onUpdateStarted: () => void;
  onUpdateEnded: () => void;
  onProgressUpdated: (percent: number) => void;
}

/** Allows connections to cards without firmware, even if their ID can't be read. */
export const buildFirmwareUpdateConnectionOptions = (
  cardId: string | undefined,
  bleDeviceId: string | undefined,
): CardCommandOptions => ({
  skipVerify: true,
  ignoreCardNoAppletError: true,
  ignoreCardIdReadError: true,
  cardId,
  nfcCardId: cardId,
  bleDeviceId,
  // After an update, another applet is selected. Disconnect, so that the next command starts afresh.
  disconnectBleCardWhenDone: true,
});

interface CheckedCard
  extends Pick<RunnerOptions, 'cardId' | 'inputCardId' | 'cardType' | 'checkCardRecognized'> {
  /** Undefined if the card can't be read. */
  nullableCardInfo: ConnectedCardInfo | undefined;
}

export const FirmwareUpdateValidator = {
  checkConnectedCardInfo({ nullableCardInfo, checkCardRecognized, ...card }: CheckedCard): void {
    if (nullableCardInfo) {
      if (checkCardRecognized && CardInfoValidator.isDeviceChanged(nullableCardInfo)) {
        throw new DeviceChangedError(nullableCardInfo.cardId);
      }
    } else if (card.cardType === CardType.RO && !card.cardId && !card.inputCardId) {
      throw new UserShouldInputCardIdError();
    }
  },
};

/** Other screens read the new version from the database. */
function storeVersions(cardId: string, { seVersion, mcuVersion }: FirmwareUpdateResult): void {
  const cards = getCardRepository();
  const card = cards.findOneById(cardId);
  if (card) note(() => cards.updateCardInfo(cardId, { ...card, seVersion, mcuVersion }));
}

const isBackupRefused = (error: unknown): boolean =>
  CardUtils.isRefusal(error) && messageOf(error).includes('BACKUP_REGISTER_DATA');

/** Installs this build's firmware on a card, even after an interrupted update. */
export class FirmwareUpdateRunner {
  constructor(
    private readonly options: RunnerOptions,
    private readonly card: CardService,
  ) {}

  run(input: RunInput, callbacks: RunCallbacks): Promise<FirmwareUpdateResult> {
    const { cardId, inputCardId } = this.options;
    return input.execute(
      () => this.#update(input, callbacks),
      buildFirmwareUpdateConnectionOptions(cardId ?? inputCardId, input.bleDeviceId),
    );
  }

  async #update(input: RunInput, callbacks: RunCallbacks): Promise<FirmwareUpdateResult> {
    const { cardType, testMode, forceUpdateSE, ignoreBackupErrors } = this.options;
    const { ignoreBackupRegisterDataError: goesOnUnsaved = false } = ignoreBackupErrors;
    callbacks.onReadCardInfoStarted();
    const { hasApplet, isMute, cardInfo } = await this.#readCard().finally(callbacks.onReadCardInfoEnded);
    FirmwareUpdateValidator.checkConnectedCardInfo({ ...this.options, nullableCardInfo: cardInfo });
    const expected = this.options.cardId ?? this.options.inputCardId;
    const cardId = cardInfo?.cardId ?? expected ?? '';
    if (expected && cardId !== expected) {
      throw new FirmwareUpdateFailCheckCardIdError(`Card ${cardId} was brought in place of ${expected}`);
    }
    // Use the version from the card, because the stored one may be outdated or missing.
    const isTooOld =
      cardType !== CardType.RO && !!cardInfo?.walletStatus && cardInfo.SEVersion < BACKUP_VERSION;
    const staysAsIs = mustKeepSeVersion(cardType, cardInfo?.MCUVersion ?? input.currentMcuVersion);
    const { acceptsLoss = false } = this.options;
    if ((isMute || isTooOld) && !staysAsIs && !acceptsLoss)
      throw new UpdateEmptiesCardError(cardId, isTooOld);
    if (acceptsLoss) keep(() => getCardRepository().markAsLostPairing(cardId));
    callbacks.onUpdateStarted();
    const request = {
      testMode,
      cardId,
      currentSeVersion: cardInfo?.SEVersion ?? input.currentSeVersion,
      currentMcuVersion: cardInfo?.MCUVersion ?? input.currentMcuVersion,
      newSeVersion: CardService.getNewSeVersion(cardType),
      newMcuVersion: CardService.getNewMcuVersion(cardType),
      noApplet: !hasApplet,
      forceUpdateSE,
      ignoreBackupErrors: {
        ...ignoreBackupErrors,
        ignoreBackupRegisterDataError: goesOnUnsaved && acceptsLoss,
        acceptsLoss,
      },
    };
    const result = await this.card
      .firmwareUpdate(request, callbacks.onProgressUpdated)
      .catch(error => {
        if (error instanceof FirmwareUpdateFailError) throw error;
        if (goesOnUnsaved && isBackupRefused(error)) throw new UpdateEmptiesCardError(cardId, false);
        throw new FirmwareUpdateFailError(messageOf(error), { cause: error });
      })
      .finally(callbacks.onUpdateEnded);
    storeVersions(cardId, result);
    return result;
  }

  async #readCard(): Promise<{
    hasApplet: boolean;
    /** The firmware exists but doesn't start, so the wallet can't be backed up. */
    isMute: boolean;
    cardInfo?: ConnectedCardInfo | undefined;
  }> {
    const { status, statusCode } = await this.card.selectApplet();
    if (!status) return { hasApplet: false, isMute: statusCode !== NO_APPLET };
    const cardInfo = await this.card.getCardInfo().catch(error => {
      if (!CardUtils.isRefusal(error)) throw error;
      return undefined;
    });
    return { hasApplet: true, isMute: false, cardInfo };
  }
}
