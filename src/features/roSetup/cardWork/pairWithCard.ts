import { CardIsLockedError, WrongPasswordErorr } from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { handleRegisterErrorAndReThrowAsync } from './handleRegisterError';
import { isPairedWithUs } from './isPairedWithUs';

/** The card on which a password was last tried, and its remaining attempts before that. */
export interface LastTry {
  cardId: string;
  triesLeft: number;
}

export interface CardAccess {
  deviceName: string;
  password: string;
  /** The page keeps this while the same password is retried. */
  lastTryRef: { current: LastTry | undefined };
}

/**
 * Pairs the connected card with this phone. A locked card only accepts phones that it knows. It is then
 * unlocked, because it may be the last card of its set, and this its last known phone.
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
  // The card refused the password, but its response was lost. Trying again would use up another attempt.
  if (last?.cardId === cardId && triesLeft < last.triesLeft) throw new WrongPasswordErorr(triesLeft);
  lastTryRef.current = { cardId, triesLeft };
  try {
    await card.recoverDevice(deviceName, password);
  } catch (error) {
    await handleRegisterErrorAndReThrowAsync(error, triesLeft);
  }
}
