import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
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

  constructor(cardService: CardService) {
    this.#card = cardService;
  }

  hasMainApplet = async (): Promise<boolean> => (await this.#card.selectApplet()).status;

  async verifyCardInfo(expectedCardId?: string): Promise<ConnectedCardInfo> {
    const cardInfo = await this.#card.getCardInfo();
    if (expectedCardId) CardInfoValidator.verifyCardId(cardInfo.cardId, expectedCardId);
    await CardInfoValidator.assertWalletNotInBackupArea(cardInfo, () => this.#card.checkHasBackupData());
    CardInfoValidator.verify(cardInfo);
    return cardInfo;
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
