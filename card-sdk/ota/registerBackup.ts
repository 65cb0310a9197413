/** Before an update, the wallet and pairings are copied into the card's backup area, and restored afterwards. */

import { commands } from 'maker-data/commands.table';
import { requireSuccess } from '../apdu/run';
import { statusWords } from '../commands.table';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import { APDUError } from '../error';
import { getCardInfo, getSEVersion } from '../info';
import { checkBackupStatus, recoverBackupData } from '../setting/backup';
import { CardType, type Transport } from '../transport/transport';
import { getMainAppletAid } from './config';
import { NO_APPLET, selectApplet } from './selectApplet';

/** Errors that don't stop the update. */
export interface IgnoredErrors {
  ignoreCheckBackupStatusError?: boolean | undefined;
  ignoreGetCardInfoError?: boolean | undefined;
  ignoreBackupRegisterDataError?: boolean | undefined;
}

export interface BackupRequest extends IgnoredErrors {
  transport: Transport;
  /**
   * The user knows that the card will lose its wallet. Cards whose main applet can't be selected are then updated too.
   */
  acceptsLoss?: boolean | undefined;
  appId: string;
  appPrivateKey: AppPrivateKey;
}

/** The first Uvo firmware with a backup area. */
const UVO_BACKUP_VERSION = 76;

/**
 * Only this status word means that there is no applet. With any other error, the card may have a wallet that needs a
 * backup.
 */
async function isMainAppletSelectable(transport: Transport, acceptsLoss = false): Promise<boolean> {
  const { status, statusCode } = await selectApplet(transport, getMainAppletAid(transport.cardType));
  if (status || statusCode === NO_APPLET || acceptsLoss) return status;
  throw new APDUError(commands.SELECT_APPLET, statusCode, statusWords[statusCode] ?? '');
}

/** 0 if the version can't be read: after an interrupted update, the main applet may be missing or not selected. */
async function readSEVersion({ transport, acceptsLoss }: BackupRequest): Promise<number> {
  try {
    return await getSEVersion(transport);
  } catch (error) {
    if (!(error instanceof APDUError)) throw error;
    return (await isMainAppletSelectable(transport, acceptsLoss)) ? getSEVersion(transport) : 0;
  }
}

/** The result, or the default value if it failed and `mayFail` is set. */
async function orAssume<T>(
  result: Promise<T>,
  mayFail: boolean | undefined,
  standIn: T,
  warning: string,
): Promise<T> {
  try {
    return await result;
  } catch (error) {
    if (!mayFail) throw error;
    console.warn(`${warning}. error: ${error}`);
    return standIn;
  }
}

async function backupRegisterData(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
): Promise<void> {
  console.debug('performBackupRegisterData >> backupRegisterData try');
  await requireSuccess(transport, commands.BACKUP_REGISTER_DATA, { signer: { appId, appPrivateKey } });
  console.debug('performBackupRegisterData >> backupRegisterData success');
}

/** Never overwrites an existing backup: after an interrupted update it may be the only copy. */
export async function performBackupRegisterData(request: BackupRequest): Promise<void> {
  const { transport, appId, appPrivateKey, acceptsLoss } = request;
  const version = await readSEVersion(request);
  if (transport.cardType === CardType.Uvo && version < UVO_BACKUP_VERSION) return;
  if (!(await isMainAppletSelectable(transport, acceptsLoss))) return;
  const hasBackup = await orAssume(
    checkBackupStatus(transport),
    request.ignoreCheckBackupStatusError,
    false,
    'checkBackupStatus failed, assume no backup and continue',
  );
  if (hasBackup) return;
  const hasWallet = await orAssume(
    getCardInfo(transport).then(({ walletCreated }) => walletCreated),
    request.ignoreGetCardInfoError,
    true,
    'getCardInfo failed, assume wallet created and continue',
  );
  if (!hasWallet) return;
  await orAssume(
    backupRegisterData(transport, appId, appPrivateKey),
    request.ignoreBackupRegisterDataError,
    undefined,
    'backupRegisterData failed, continue firmware update without backup',
  );
}

export async function performRecoverBackupData(transport: Transport): Promise<void> {
  if (!(await isMainAppletSelectable(transport))) return;
  console.debug('Start checking recovery');
  const isNeedRecover = await checkBackupStatus(transport);
  console.debug(`isNeedRecover: ${isNeedRecover}`);
  if (isNeedRecover) await recoverBackupData(transport);
}
