import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import {
  CardAlreadyOnboardedError,
  CardHasNoWalletWhenEnablingCardError,
  CardIsLockedError,
  CardIsMainCardWhenChangingPrimaryError,
  WrongAccountDigestError,
} from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import { getCardRepository } from '@/database/cards/cardRepository';
import { OnboardCardService } from '@/features/cardSetup/onboarding/onboardCardService';
import { handleRegisterErrorAndReThrowAsync } from '@/features/roSetup/cardWork/handleRegisterError';
import { isPairedWithUs } from '@/features/roSetup/cardWork/isPairedWithUs';

export interface ChangeInput {
  deviceName: string;
  password: string;
  originalPrimaryCardId: string;
  originalDigest20: string;
}

/** Puts the backup card that is held in the place of its primary card. Nothing changes here before it is paired. */
export async function changePrimaryCard({
  deviceName,
  password,
  originalPrimaryCardId,
  originalDigest20,
}: ChangeInput): Promise<void> {
  const card = getRoCardService();
  const before = await card.getCardInfo();
  if (getCardRepository().isOnboarded(before.cardId)) throw new CardAlreadyOnboardedError(before.cardId);
  if (before.cardId === originalPrimaryCardId) throw new CardIsMainCardWhenChangingPrimaryError();
  await CardInfoValidator.assertWalletNotInBackupArea(before, () => card.checkHasBackupData());
  if (!before.walletStatus) throw new CardHasNoWalletWhenEnablingCardError();
  if (before.accountDigest20 !== originalDigest20) throw new WrongAccountDigestError();
  // One that takes no new phones still opens for those that it knows: it may be the last of its set.
  const isOurs = await isPairedWithUs(card, before);
  if (before.freezeStatus && !isOurs) throw new CardIsLockedError();
  try {
    if (!isOurs) await card.recoverDevice(deviceName, password);
  } catch (error) {
    await handleRegisterErrorAndReThrowAsync(error, before.pairRemainTimes);
  }
  await OnboardCardService.changeOnboardHardwareCard(originalPrimaryCardId, await card.getCardInfo());
}
