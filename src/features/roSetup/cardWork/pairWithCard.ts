import { CardIsLockedError, WrongPasswordErorr } from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { handleRegisterErrorAndReThrowAsync } from './handleRegisterError';
import { isPairedWithUs } from './isPairedWithUs';

/** On which card a password was tried last, and how many tries it had before. */
export interface LastTry {
  cardId: string;
  triesLeft: number;
}

export interface CardAccess {
  deviceName: string;
  password: string;
  /** Kept by the page for the retries of one password. */
  lastTryRef: { current: LastTry | undefined };
}

/**
 * Lets this phone into the wallet of the card that is held. One that takes no new phones still opens for those that it
 * knows. It takes others again then: it may be the last of its set, and this phone the last that it knows.
 */
export async function pairWithCard(
  { deviceName, password, lastTryRef }: CardAccess,
  before: ConnectedCardInfo,
): Promise<void> {
  const card = getRoCardService();
  if (await isPairedWithUs(card, before)) {
    if (before.freezeStatus) await card.switchLockStatus(false);
    return;
  }
  if (before.freezeStatus) throw new CardIsLockedError();
  const { cardId, pairRemainTimes: triesLeft } = before;
  const { current: last } = lastTryRef;
  // The card has refused it, and its answer was lost. Each wrong try brings the card nearer to its lock.
  if (last?.cardId === cardId && triesLeft < last.triesLeft) throw new WrongPasswordErorr(triesLeft);
  lastTryRef.current = { cardId, triesLeft };
  try {
    await card.recoverDevice(deviceName, password);
  } catch (error) {
    await handleRegisterErrorAndReThrowAsync(error, triesLeft);
  }
}
