import { CardHasPairedError, CardHasWalletError, WrongAccountDigestError } from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { setIsOnlyCopy } from '@/services/wallets/onlyCopy';
import { isSameSeed } from '@/utils/accountDigest';

interface BackupTap {
  backupData: string;
  /** The card that created the backup package. */
  primaryCard: Pick<ConnectedCardInfo, 'cardId' | 'accountDigest20'>;
  /** Set once the package was sent. The page keeps it for retries. */
  isSentRef: { current: boolean };
}

/**
 * Copies wallet, password and pairings of the primary card to an empty card. On a retry, the card may already
 * have them, if only the response was lost. A card that had this wallet before may have another password.
 */
export async function backupCardFlow({ backupData, primaryCard, isSentRef }: BackupTap): Promise<void> {
  const card = getRoCardService();
  const before = await card.getCardInfo();
  const isCopy = (cardInfo: ConnectedCardInfo) => isSameSeed(cardInfo, primaryCard);
  if (!isSentRef.current || !isCopy(before)) {
    if (before.walletStatus) throw new CardHasWalletError(before.cardId);
    if (before.pairStatus) throw new CardHasPairedError(before.cardId);
    isSentRef.current = true;
    await card.importBackupData(backupData);
    // This copy may be the only one left one day, so it is checked.
    if (!isCopy(await card.getCardInfo())) throw new WrongAccountDigestError();
  }
  setIsOnlyCopy(primaryCard.cardId, false);
}
