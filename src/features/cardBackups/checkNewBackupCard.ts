import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import {
  CardAlreadyOnboardedError,
  CardHasPairedError,
  CardHasWalletError,
  CardIsBackupAlreadyError,
  CardIsMainCardWhenAddingBackupError,
} from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import { CardUtils } from 'card/services/cardUtils';
import { getCardRepository } from '@/database/cards/cardRepository';
import { findCardOfSameSet } from '@/features/cardSetup/onboarding/findCardOfSameSet';
import { setIsOnlyCopy } from '@/services/wallets/onlyCopy';

/** Whether the card that is held can become a backup card. Writes nothing on it. */
export async function checkNewBackupCard(primaryCardId: string): Promise<string> {
  const card = getRoCardService();
  const cardInfo = await card.getCardInfo();
  CardUtils.validateRoCard(cardInfo);
  if (cardInfo.cardId === primaryCardId) throw new CardIsMainCardWhenAddingBackupError();
  // The primary card of another set on this phone: its wallet would go on being shown after a reset.
  if (getCardRepository().isOnboarded(cardInfo.cardId)) throw new CardAlreadyOnboardedError(cardInfo.cardId);
  if (cardInfo.walletStatus) {
    const copiedCardId = findCardOfSameSet(cardInfo);
    // Don't offer a reset: it may be the only other copy.
    if (copiedCardId === primaryCardId) {
      setIsOnlyCopy(primaryCardId, false);
      throw new CardIsBackupAlreadyError();
    }
    throw new CardHasWalletError(cardInfo.cardId, copiedCardId);
  }
  if (cardInfo.pairStatus) throw new CardHasPairedError(cardInfo.cardId);
  // An interrupted update has left it there, and it may be the only copy.
  await CardInfoValidator.assertWalletNotInBackupArea(cardInfo, () => card.checkHasBackupData());
  return cardInfo.cardId;
}
