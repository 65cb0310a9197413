import { CardHasPairedError, CardHasWalletError } from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';

/** Gives an empty card the wallet, the password and the pairings of its primary card. */
export async function backupCardFlow({ backupData }: { backupData: string }): Promise<void> {
  const card = getRoCardService();
  const { walletStatus, pairStatus } = await card.getCardInfo();
  if (walletStatus) throw new CardHasWalletError();
  if (pairStatus) throw new CardHasPairedError();
  await card.importBackupData(backupData);
}

interface BackupTap {
  backupCardId: string;
  backupData: string;
  /** Of the set's wallet. */
  accountDigest20: string;
}

/** The same for a card that is held again: it may have taken its package, and only the answer was lost. */
export async function backupCardOnceFlow({
  backupCardId,
  backupData,
  accountDigest20,
}: BackupTap): Promise<void> {
  const cardInfo = await getRoCardService().getCardInfo();
  const isDone = cardInfo.cardId === backupCardId && cardInfo.accountDigest20 === accountDigest20;
  if (!isDone) await backupCardFlow({ backupData });
}
