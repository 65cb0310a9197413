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
  if (!before.walletStatus) throw new CardHasNoWalletWhenEnablingCardError();
  if (before.freezeStatus) throw new CardIsLockedError();
  if (before.accountDigest20 !== originalDigest20) throw new WrongAccountDigestError();
  try {
    await card.recoverDevice(deviceName, password);
  } catch (error) {
    await handleRegisterErrorAndReThrowAsync(error, before.pairRemainTimes);
  }
  await OnboardCardService.changeOnboardHardwareCard(originalPrimaryCardId, await card.getCardInfo());
}
