import { getMmkv } from '@/platform/keyValueStore';

/**
 * Set while something is being deleted. If one is found when the app starts, the deletion was interrupted and
 * is finished.
 */
export const RESET_PENDING = 'resetAllWallets.isPending';
export const DELETION_PENDING = 'deleteSoftwareWallet.isPending';

export async function finishInterruptedReset(): Promise<void> {
  const isReset = getMmkv().getBoolean(RESET_PENDING);
  if (!isReset && !getMmkv().getBoolean(DELETION_PENDING)) return;
  console.log('finishInterruptedReset >>> what was to be erased was cut off, and goes on');
  const { deleteSoftwareWallet, resetAllWalletsState } = await import('./resetWallets');
  await (isReset ? resetAllWalletsState() : deleteSoftwareWallet());
}
