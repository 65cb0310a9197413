import {
  CardHasNoWalletWhenEnablingCardError,
  CardIsMainCardWhenAddingBackupError,
  WrongAccountDigestError,
} from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import { getCardRepository } from '@/database/cards/cardRepository';
import { setIsOnlyCopy } from '@/services/wallets/onlyCopy';

/** Checks whether the tapped card is a backup of the card to update, in case the update erases the wallet. */
export async function checkBackupCard(cardIdToUpdate: string): Promise<void> {
  const { cardId, walletStatus, accountDigest20 } = await getRoCardService().getCardInfo();
  if (cardId === cardIdToUpdate) throw new CardIsMainCardWhenAddingBackupError();
  if (!walletStatus) throw new CardHasNoWalletWhenEnablingCardError();
  const expected = getCardRepository().findOneById(cardIdToUpdate)?.accountDigest20;
  if (accountDigest20 !== expected) throw new WrongAccountDigestError();
  setIsOnlyCopy(cardIdToUpdate, false);
}
