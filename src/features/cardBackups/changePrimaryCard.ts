import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import {
  CardAlreadyOnboardedError,
  CardHasNoWalletWhenEnablingCardError,
  CardIsMainCardWhenChangingPrimaryError,
  WrongAccountDigestError,
} from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import { getCardRepository } from '@/database/cards/cardRepository';
import { OnboardCardService } from '@/features/cardSetup/onboarding/onboardCardService';
import { type CardAccess, pairWithCard } from '@/features/roSetup/cardWork/pairWithCard';

export interface ChangeInput extends CardAccess {
  originalPrimaryCardId: string;
  /** The digest of the card's seed. Early versions only stored its beginning. */
  originalDigest: string;
}

/** Replaces the primary card by the tapped backup card. Stored data only changes once that card is paired. */
export async function changePrimaryCardAsync({
  originalPrimaryCardId,
  originalDigest,
  ...access
}: ChangeInput): Promise<void> {
  const card = getRoCardService();
  const before = await card.getCardInfo();
  if (getCardRepository().isOnboarded(before.cardId)) throw new CardAlreadyOnboardedError(before.cardId);
  if (before.cardId === originalPrimaryCardId) throw new CardIsMainCardWhenChangingPrimaryError();
  await CardInfoValidator.assertWalletNotInBackupArea(before, () => card.checkHasBackupData());
  if (!before.walletStatus) throw new CardHasNoWalletWhenEnablingCardError();
  if (!before.accountDigest20.startsWith(originalDigest)) throw new WrongAccountDigestError();
  await pairWithCard(access, before);
  await OnboardCardService.changeOnboardHardwareCard(originalPrimaryCardId, await card.getCardInfo());
}
