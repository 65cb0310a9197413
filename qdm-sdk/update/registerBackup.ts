/** Wallet and pairings go into the card's backup area before an update, and back once it is done. */
import type { Transport } from 'card-sdk/transport/transport';
import { asyncStore } from '@/platform/asyncStore';
import { requestBLE, requireSuccess } from '../apdu/request';
import { generalAuthorization, requireAuthorized } from '../authorization';

async function orFail<T>(work: Promise<T>): Promise<T> {
  try {
    return await work;
  } catch (error) {
    throw new Error(`backup Register data Failed ${error}`);
  }
}

/** If this fails, the update must stop: it would delete the only copy. */
export const backupRegisterData = (transport: Transport): Promise<void> =>
  orFail(
    (async () => {
      await requireAuthorized(transport, 'BACKUP_REGISTER_DATA');
      // Nobody depends on it, so a full phone can still update its card.
      await asyncStore
        .setItem('hasBackupFlag', 'true')
        .catch(error => console.warn('backupRegisterData >>>', error));
    })(),
  );

/** Ignores the card's status word, because there may be no backup. */
export const deleteBackupRegisterData = (transport: Transport): Promise<void> =>
  orFail(
    (async () => {
      const data = await generalAuthorization(transport, 'DELETE_REGISTER_BACKUP');
      const { status } = await requestBLE(transport, 'DELETE_REGISTER_BACKUP', { data, ignoreStatus: true });
      console.log('deleteBackupRegisterData >>>', status);
    })(),
  );

/** Whether wallet and pairings wait there. */
export const checkBackupRecover = async (transport: Transport): Promise<boolean> =>
  (await requireSuccess(transport, 'CHECK_REGISTER_BACKUP')) === '01';

export async function recoverBackupData(transport: Transport): Promise<void> {
  await requireSuccess(transport, 'RECOVER_REGISTER_BACKUP');
}
