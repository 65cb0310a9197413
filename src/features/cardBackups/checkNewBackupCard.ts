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

/** Checks whether the tapped card can become a backup card. Writes nothing to it. */
export async function checkNewBackupCard(primaryCardId: string): Promise<string> {
  const card = getRoCardService();
  const cardInfo = await card.getCardInfo();
  CardUtils.validateRoCard(cardInfo);
  if (cardInfo.cardId === primaryCardId) throw new CardIsMainCardWhenAddingBackupError();
  // It's the primary card of another wallet on this phone, which would still be shown after a reset.
  if (getCardRepository().isOnboarded(cardInfo.cardId))
    throw new CardAlreadyOnboardedError(cardInfo.cardId, !cardInfo.walletStatus);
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
  // An interrupted firmware update may have left the only copy of a wallet there.
  await CardInfoValidator.assertWalletNotInBackupArea(cardInfo, () => card.checkHasBackupData());
  return cardInfo.cardId;
}
