import { getCardRepository } from '@/database/cards/cardRepository';
import type { CardV2 } from '@/database/cards/cardV2';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { isSameSeed } from '@/utils/accountDigest';
import { CardOfOtherSetError, DeviceChangedError } from '../errors/cardErrors';
import { note } from '../note';
import type { ConnectedCardInfo } from '../services/cardInfo';
import type { CardService } from '../services/cardService';
import { CardInfoValidator } from './cardInfoValidator';

export interface VerifyCardIdOptions {
  /** For firmware updates: the card may be unable to return its ID. */
  ignoreCardIdReadError?: boolean | undefined;
}

/** Checks a connected card before it is used. */
export class ConnectedCardVerifier {
  readonly #card: CardService;
  readonly #shownCard: CardV2 | undefined;

  /** `shownCard` is the one whose wallet is on screen. Only a card with the same wallet passes. */
  constructor(cardService: CardService, shownCard?: CardV2) {
    this.#card = cardService;
    this.#shownCard = shownCard;
  }

  hasMainApplet = async (): Promise<boolean> => (await this.#card.selectApplet()).status;

  async verifyCardInfo(expectedCardId?: string): Promise<void> {
    const cardInfo = await this.#card.getCardInfo();
    if (expectedCardId) CardInfoValidator.verifyCardId(cardInfo.cardId, expectedCardId);
    await CardInfoValidator.assertWalletNotInBackupArea(cardInfo, () => this.#card.checkHasBackupData());
    if (cardInfo.walletStatus) this.#verifyWallet(cardInfo);
    CardInfoValidator.verify(cardInfo);
    forgetDoubts(cardInfo);
  }

  /** Before the pairing: to pair a card again wouldn't bring back the wallet that is shown. */
  #verifyWallet(cardInfo: ConnectedCardInfo): void {
    const shownCard = this.#shownCard;
    if (!shownCard || isSameSeed(shownCard, cardInfo) !== false) return;
    if (shownCard.cardId === cardInfo.cardId) throw new DeviceChangedError(cardInfo.cardId, true);
    throw new CardOfOtherSetError(shownCard.cardId);
  }

  async verifyCardId(
    expectedCardId: string | undefined,
    { ignoreCardIdReadError = false }: VerifyCardIdOptions = {},
  ): Promise<void> {
    if (!expectedCardId) return;
    const cardId = await this.#card.getCardId().catch(error => {
      if (!ignoreCardIdReadError) throw error;
      reportUnreadableCardId(error, expectedCardId);
    });
    if (cardId !== undefined) CardInfoValidator.verifyCardId(cardId, expectedCardId);
  }
}

/**
 * A card can be doubted without reason: a reset may not have reached it. Once it knows this phone and has the wallet that
 * is shown, the phone no longer asks to pair it again.
 */
function forgetDoubts(cardInfo: ConnectedCardInfo): void {
  const cards = getCardRepository();
  const stored = cards.findOneById(cardInfo.cardId);
  if (stored?.lostPairing && isSameSeed(stored, cardInfo))
    note(() => cards.markAsLostPairing(cardInfo.cardId, false));
}

function reportUnreadableCardId(error: unknown, expectedCardId: string): void {
  console.log('ConnectedCardVerifier.verifyCardId >> unable to read cardId, skip verifying. error: ', error);
  SentryWrapper.reportMessage('verifyScannedCardId >> unable to read cardId, skip verifying.', {
    domain: SentryDomain.FirmwareUpdate,
    caller: 'verifyScannedCardId',
    name: 'cardIdReadFailedButIgnored',
    level: 'warning',
    tags: {
      nfc_expectedCardId: expectedCardId,
      error_constructorName: error instanceof Error ? error.name : typeof error,
    },
    extras: { error: String(error) },
  });
}
