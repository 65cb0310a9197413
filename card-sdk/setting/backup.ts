import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { commands } from 'maker-data/commands.table';
import { requireSuccess } from '../apdu/run';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import type { Transport } from '../transport/transport';

/** Whether the card's backup area holds wallet and pairings. */
export const checkBackupStatus = async (transport: Transport): Promise<boolean> =>
  (await requireSuccess(transport, commands.CHECK_REGISTER_BACKUP)) === '01';

/** Moves them back into the main area. */
export async function recoverBackupData(transport: Transport): Promise<void> {
  await requireSuccess(transport, commands.RECOVER_REGISTER_BACKUP);
}

/** Empties the backup area. The signature must be a new one for `DELETE_REGISTER_BACKUP`. */
export async function deleteSeedBackup(transport: Transport, commandSignature: string): Promise<void> {
  await requireSuccess(transport, commands.DELETE_REGISTER_BACKUP, { data: commandSignature });
}

/** Exports a Ro card's wallet and pairings for one backup card. Only that card can decrypt them. */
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

/** Imports the primary card's backup into an empty Ro card. */
export async function importBackupData(transport: Transport, backupData: string): Promise<void> {
  await requireSuccess(transport, commands.IMPORT_BACKUP, { data: backupData });
}
