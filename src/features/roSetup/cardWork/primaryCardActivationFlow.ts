import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import {
  CardAlreadyOnboardedError,
  CardHasJustActivatedError,
  CardHasPairedError,
  CardHasWalletError,
} from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import { CardUtils } from 'card/services/cardUtils';
import { getCardRepository } from '@/database/cards/cardRepository';

export interface ActivatedCard {
  cardId: string;
  seVersion: number;
}

/** Looks whether the card that is held can become one of a new set. Writes nothing on it. */
export async function primaryCardActivationFlow({
  activatedCardIds,
}: {
  activatedCardIds: readonly string[];
}): Promise<ActivatedCard> {
  const card = getRoCardService();
  const cardInfo = await card.getCardInfo();
  CardUtils.validateRoCard(cardInfo);
  const { cardId, SEVersion: seVersion } = cardInfo;
  if (getCardRepository().isOnboarded(cardId)) throw new CardAlreadyOnboardedError(cardId);
  if (activatedCardIds.includes(cardId)) throw new CardHasJustActivatedError();
  if (cardInfo.walletStatus) throw new CardHasWalletError(cardId);
  if (cardInfo.pairStatus) throw new CardHasPairedError(cardId);
  // An interrupted update has left it there, and it may be the only copy.
  await CardInfoValidator.assertWalletNotInBackupArea(cardInfo, () => card.checkHasBackupData());
  return { cardId, seVersion };
}
