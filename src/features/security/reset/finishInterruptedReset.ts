import { getMmkv } from '@/platform/keyValueStore';

/**
 * Markers that are set while something is being erased. If one is found at the start, the erasure was interrupted and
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
