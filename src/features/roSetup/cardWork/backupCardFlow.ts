import { CardHasPairedError, CardHasWalletError, WrongAccountDigestError } from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { setIsOnlyCopy } from '@/services/wallets/onlyCopy';

interface BackupTap {
  backupData: string;
  /** The card that has made the package. */
  primaryCard: Pick<ConnectedCardInfo, 'cardId' | 'accountDigest20'>;
  /** Set once the package was sent; kept by the page for retries. */
  isSentRef: { current: boolean };
}

/**
 * Gives an empty card the wallet, the password and the pairings of its primary card. One that is held again may have
 * taken its package, and only the answer was lost. One that held this wallet before may have another password.
 */
export async function backupCardFlow({ backupData, primaryCard, isSentRef }: BackupTap): Promise<void> {
  const card = getRoCardService();
  const before = await card.getCardInfo();
  const isCopy = ({ accountDigest20 }: ConnectedCardInfo) => accountDigest20 === primaryCard.accountDigest20;
  if (!isSentRef.current || !isCopy(before)) {
    if (before.walletStatus) throw new CardHasWalletError(before.cardId);
    if (before.pairStatus) throw new CardHasPairedError(before.cardId);
    isSentRef.current = true;
    await card.importBackupData(backupData);
    // Somebody will rely on this copy when all others are gone.
    if (!isCopy(await card.getCardInfo())) throw new WrongAccountDigestError();
  }
  setIsOnlyCopy(primaryCard.cardId, false);
}
