import {
  CardHasNoWalletWhenEnablingCardError,
  CardIsMainCardWhenAddingBackupError,
  PrimaryCardUnknownError,
  WrongAccountDigestError,
} from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import { getCardRepository } from '@/database/cards/cardRepository';
import { setIsOnlyCopy } from '@/services/wallets/onlyCopy';
import { isSameSeed } from '@/utils/accountDigest';

/** Checks whether the tapped card is a backup of the card to update, in case the update erases the wallet. */
export async function checkBackupCard(cardIdToUpdate: string): Promise<void> {
  const cardInfo = await getRoCardService().getCardInfo();
  const { cardId, walletStatus } = cardInfo;
  if (cardId === cardIdToUpdate) throw new CardIsMainCardWhenAddingBackupError();
  if (!walletStatus) throw new CardHasNoWalletWhenEnablingCardError();
  const isCopy = isSameSeed(getCardRepository().findOneById(cardIdToUpdate), cardInfo);
  if (isCopy === undefined) throw new PrimaryCardUnknownError();
  if (!isCopy) throw new WrongAccountDigestError();
  setIsOnlyCopy(cardIdToUpdate, false);
}
