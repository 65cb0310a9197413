import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import { CardHasNoWalletWhenEnablingCardError } from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import { setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { type CardAccess, pairWithCard } from './pairWithCard';

/** Pairs a used card with this phone. Its remaining attempts show what went wrong. */
export async function primaryCardRecoverWalletFlow(access: CardAccess): Promise<void> {
  const card = getRoCardService();
  const before = await card.getCardInfo();
  // After an interrupted update, the card isn't really empty: installing the firmware restores the wallet.
  await CardInfoValidator.assertWalletNotInBackupArea(before, () => card.checkHasBackupData());
  if (!before.walletStatus) throw new CardHasNoWalletWhenEnablingCardError();
  await pairWithCard(access, before);
  getStore().dispatch(setupActions.userSetupRoCardInfoUpdated(await card.getCardInfo()));
}
