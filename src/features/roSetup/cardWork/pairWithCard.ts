import { CardIsLockedError } from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { handleRegisterErrorAndReThrowAsync } from './handleRegisterError';
import { isPairedWithUs } from './isPairedWithUs';

export interface CardAccess {
  deviceName: string;
  password: string;
}

/**
 * Lets this phone into the wallet of the card that is held. One that takes no new phones still opens for those that it
 * knows. It takes others again then: it may be the last of its set, and this phone the last that it knows.
 */
export async function pairWithCard(
  { deviceName, password }: CardAccess,
  before: ConnectedCardInfo,
): Promise<void> {
  const card = getRoCardService();
  if (await isPairedWithUs(card, before)) {
    if (before.freezeStatus) await card.switchLockStatus(false);
    return;
  }
  if (before.freezeStatus) throw new CardIsLockedError();
  try {
    await card.recoverDevice(deviceName, password);
  } catch (error) {
    await handleRegisterErrorAndReThrowAsync(error, before.pairRemainTimes);
  }
}
