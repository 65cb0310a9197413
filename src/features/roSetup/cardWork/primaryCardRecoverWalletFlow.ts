import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import { CardHasNoWalletWhenEnablingCardError } from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import { setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { type CardAccess, pairWithCard } from './pairWithCard';

/** Pairs this phone with a card that is in use. What went wrong is told by the tries that the card has left. */
export async function primaryCardRecoverWalletFlow(access: CardAccess): Promise<void> {
  const card = getRoCardService();
  const before = await card.getCardInfo();
  // After an update that was cut off, it isn't empty: new firmware gives the wallet back.
  await CardInfoValidator.assertWalletNotInBackupArea(before, () => card.checkHasBackupData());
  if (!before.walletStatus) throw new CardHasNoWalletWhenEnablingCardError();
  await pairWithCard(access, before);
  getStore().dispatch(setupActions.userSetupRoCardInfoUpdated(await card.getCardInfo()));
}
