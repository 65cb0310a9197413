import { CardIsLockedError, CardPairingsFullError, WrongPasswordErorr } from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import { CardErrorUtils } from '@/features/cardSetup/pairing/cardErrorUtils';

/** Finds out why a card refused a password. One attempt less means that it was wrong. */
export async function handleRegisterErrorAndReThrowAsync(
  error: unknown,
  triesBefore: number,
): Promise<never> {
  if (CardErrorUtils.isPairDeviceFullError(error)) throw new CardPairingsFullError();
  const { freezeStatus, pairRemainTimes } = await getRoCardService().getCardInfo();
  if (freezeStatus) throw new CardIsLockedError();
  if (pairRemainTimes === triesBefore - 1) throw new WrongPasswordErorr(pairRemainTimes);
  throw error;
}
