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
import { findCardOfSameSet } from '@/features/cardSetup/onboarding/findCardOfSameSet';

export interface ActivatedCard {
  cardId: string;
  seVersion: number;
}

interface Activation {
  activatedCardIds: readonly string[];
  /** Takes an empty card of this phone's, too: the phrase that comes next brings its wallet back. */
  takesEmptiedCard?: boolean;
}

/** Looks whether the card that is held can become one of a new set. Writes nothing on it. */
export async function primaryCardActivationFlow({
  activatedCardIds,
  takesEmptiedCard = false,
}: Activation): Promise<ActivatedCard> {
  const card = getRoCardService();
  const cardInfo = await card.getCardInfo();
  CardUtils.validateRoCard(cardInfo);
  const { cardId, SEVersion: seVersion } = cardInfo;
  const cards = getCardRepository();
  const isKnown = cards.isOnboarded(cardId);
  if (isKnown && cardInfo.walletStatus) throw new CardAlreadyOnboardedError(cardId);
  if (activatedCardIds.includes(cardId)) throw new CardHasJustActivatedError();
  if (cardInfo.walletStatus) throw new CardHasWalletError(cardId, findCardOfSameSet(cardInfo));
  if (cardInfo.pairStatus) throw new CardHasPairedError(cardId);
  // An interrupted update has left it there, and it may be the only copy.
  await CardInfoValidator.assertWalletNotInBackupArea(cardInfo, () => card.checkHasBackupData());
  // Lets the wallet home offer to restore it.
  cards.markAsLostPairing(cardId);
  if (isKnown && !takesEmptiedCard) throw new CardAlreadyOnboardedError(cardId);
  return { cardId, seVersion };
}
