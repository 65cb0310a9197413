import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import {
  CardAlreadyOnboardedError,
  CardHasJustActivatedError,
  CardHasPairedError,
  CardHasWalletError,
} from 'card/errors/cardErrors';
import { note } from 'card/note';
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
  /** Also accepts an emptied card whose wallet is on this phone, to be restored from its phrase. */
  restoresPhrase?: boolean;
}

/** Checks whether the connected card can be used in a new set. Writes nothing to it. */
export async function primaryCardActivationFlow({
  activatedCardIds,
  restoresPhrase = false,
}: Activation): Promise<ActivatedCard> {
  const card = getRoCardService();
  const cardInfo = await card.getCardInfo();
  CardUtils.validateRoCard(cardInfo);
  const { cardId, SEVersion: seVersion } = cardInfo;
  const cards = getCardRepository();
  const known = cards.findOneById(cardId);
  const isKnown = known?.onboarded === true;
  // If the password is lost, the card may be reset and restored from the phrase.
  const isResettable = restoresPhrase && known?.lostPairing === true;
  if (isKnown && cardInfo.walletStatus && !isResettable) throw new CardAlreadyOnboardedError(cardId);
  if (activatedCardIds.includes(cardId)) throw new CardHasJustActivatedError();
  if (cardInfo.walletStatus) throw new CardHasWalletError(cardId, findCardOfSameSet(cardInfo));
  if (cardInfo.pairStatus) throw new CardHasPairedError(cardId);
  // An interrupted update leaves the wallet in the card's backup area. It may be the only copy.
  await CardInfoValidator.assertWalletNotInBackupArea(cardInfo, () => card.checkHasBackupData());
  // The wallet page then offers to restore it.
  note(() => cards.markAsLostPairing(cardId));
  if (isKnown && !restoresPhrase) throw new CardAlreadyOnboardedError(cardId, true);
  return { cardId, seVersion };
}
