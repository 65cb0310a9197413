import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import {
  CardHasPairedError,
  CardHasWalletError,
  CardIsMainCardWhenAddingBackupError,
} from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import { CardUtils } from 'card/services/cardUtils';

/** Whether the card that is held can become a backup card. Writes nothing on it. */
export async function checkNewBackupCard(primaryCardId: string): Promise<string> {
  const card = getRoCardService();
  const cardInfo = await card.getCardInfo();
  CardUtils.validateRoCard(cardInfo);
  if (cardInfo.cardId === primaryCardId) throw new CardIsMainCardWhenAddingBackupError();
  if (cardInfo.walletStatus) throw new CardHasWalletError();
  if (cardInfo.pairStatus) throw new CardHasPairedError();
  // An interrupted update has left it there, and it may be the only copy.
  await CardInfoValidator.assertWalletNotInBackupArea(cardInfo, () => card.checkHasBackupData());
  return cardInfo.cardId;
}
