import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { requireSuccess } from '../apdu/run';
import { commands } from '../commands.table';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import type { Transport } from '../transport/transport';

/** Whether the card's backup area holds wallet and pairings. */
export const checkBackupStatus = async (transport: Transport): Promise<boolean> =>
  (await requireSuccess(transport, commands.CHECK_REGISTER_BACKUP)) === '01';

/** Moves them back into the main area. */
export async function recoverBackupData(transport: Transport): Promise<void> {
  await requireSuccess(transport, commands.RECOVER_REGISTER_BACKUP);
}

/** Empties the backup area. The signature is one for `DELETE_REGISTER_BACKUP`, made just before. */
export async function deleteSeedBackup(transport: Transport, commandSignature: string): Promise<void> {
  await requireSuccess(transport, commands.DELETE_REGISTER_BACKUP, { data: commandSignature });
}

/** Wallet and pairings of a Ro card, for one backup card: only that card can read them. */
export const exportBackupData = (
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  backupCardId: string,
): Promise<string> =>
  requireSuccess(transport, commands.EXPORT_BACKUP, {
    data: bytesToHex(utf8ToBytes(backupCardId)),
    signer: { appId, appPrivateKey },
  });

/** Writes what the primary card has exported into a blank Ro card. */
export async function importBackupData(transport: Transport, backupData: string): Promise<void> {
  await requireSuccess(transport, commands.IMPORT_BACKUP, { data: backupData });
}
