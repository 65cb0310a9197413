/*
 * Checks the tapped card, pairs with it and then moves the stored data of the old primary card
 * over to it. The checks use one reading of the card and throw before pairing, so an unsuitable
 * card doesn't use up a password attempt.
 */
import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import {
  CardAlreadyOnboardedError,
  CardHasNoWalletWhenEnablingCardError,
  CardIsMainCardWhenChangingPrimaryError,
  LostCardUnknownError,
  WrongAccountDigestError,
} from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import { hasKnownKeys } from '@/chains/knownKeys';
import { getCardRepository } from '@/database/cards/cardRepository';
import { OnboardCardService } from '@/features/cardSetup/onboarding/onboardCardService';
import { type CardAccess, pairWithCard } from '@/features/roSetup/cardWork/pairWithCard';
import { isSameSeed } from '@/utils/accountDigest';

export interface ChangeInput extends CardAccess {
  originalPrimaryCardId: string;
}

/** Replaces the primary card by the tapped backup card. Stored data only changes once that card is paired. */
export async function changePrimaryCardAsync({
  originalPrimaryCardId,
  ...access
}: ChangeInput): Promise<void> {
  const card = getRoCardService();
  const before = await card.getCardInfo();
  // Comes first, so tapping an onboarded primary card gives this error. The next check catches the
  // same card when it isn't marked as onboarded.
  if (getCardRepository().isOnboarded(before.cardId)) throw new CardAlreadyOnboardedError(before.cardId);
  if (before.cardId === originalPrimaryCardId) throw new CardIsMainCardWhenChangingPrimaryError();
  await CardInfoValidator.assertWalletNotInBackupArea(before, () => card.checkHasBackupData());
  if (!before.walletStatus) throw new CardHasNoWalletWhenEnablingCardError();
  const isCopy = isSameSeed(getCardRepository().findOneById(originalPrimaryCardId), before);
  // Undefined means the phone has no digest to compare with, while false means a different wallet.
  if (isCopy === undefined) throw new LostCardUnknownError();
  if (!isCopy) throw new WrongAccountDigestError();
  await pairWithCard(access, before);
  // A thief's "replacement" can repeat the digest, and its owner would then give the real card away.
  if (!(await hasKnownKeys(originalPrimaryCardId))) throw new WrongAccountDigestError();
  // Reads the card again, because the first reading dates from before the pairing.
  await OnboardCardService.changeOnboardHardwareCard(originalPrimaryCardId, await card.getCardInfo());
}
