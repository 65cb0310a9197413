import { CardHasPairedError, CardHasWalletError, WrongAccountDigestError } from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';

interface BackupTap {
  backupData: string;
  /** Of the set's wallet. */
  accountDigest20: string;
  /** The page keeps it: whether the card may have taken its package. */
  isSentRef: { current: boolean };
}

/**
 * Gives an empty card the wallet, the password and the pairings of its primary card. One that is held again may have
 * taken its package, and only the answer was lost. One that held this wallet before may have another password.
 */
export async function backupCardFlow({ backupData, accountDigest20, isSentRef }: BackupTap): Promise<void> {
  const card = getRoCardService();
  const before = await card.getCardInfo();
  if (isSentRef.current && before.accountDigest20 === accountDigest20) return;
  if (before.walletStatus) throw new CardHasWalletError(before.cardId);
  if (before.pairStatus) throw new CardHasPairedError(before.cardId);
  isSentRef.current = true;
  await card.importBackupData(backupData);
  // Somebody will rely on this copy when all others are gone.
  if ((await card.getCardInfo()).accountDigest20 !== accountDigest20) throw new WrongAccountDigestError();
}
