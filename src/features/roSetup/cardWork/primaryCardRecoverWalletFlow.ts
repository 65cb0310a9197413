import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import { CardHasNoWalletWhenEnablingCardError, CardIsLockedError } from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import { setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { handleRegisterErrorAndReThrowAsync } from './handleRegisterError';
import { isPairedWithUs } from './isPairedWithUs';

/** Pairs this phone with a card that is in use. What went wrong is told by the tries that the card has left. */
export async function primaryCardRecoverWalletFlow({
  deviceName,
  password,
}: {
  deviceName: string;
  password: string;
}): Promise<void> {
  const card = getRoCardService();
  const before = await card.getCardInfo();
  // After an update that was cut off, it isn't empty: new firmware gives the wallet back.
  await CardInfoValidator.assertWalletNotInBackupArea(before, () => card.checkHasBackupData());
  if (!before.walletStatus) throw new CardHasNoWalletWhenEnablingCardError();
  // One that takes no new phones still opens for those that it knows.
  const isOurs = await isPairedWithUs(card, before);
  if (before.freezeStatus && !isOurs) throw new CardIsLockedError();
  try {
    if (!isOurs) await card.recoverDevice(deviceName, password);
  } catch (error) {
    await handleRegisterErrorAndReThrowAsync(error, before.pairRemainTimes);
  }
  getStore().dispatch(setupActions.userSetupRoCardInfoUpdated(await card.getCardInfo()));
}
