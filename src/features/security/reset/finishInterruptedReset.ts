import { getMmkv } from '@/platform/keyValueStore';

/** Each stands while something is erased. A start that finds it finishes what was cut off. */
export const RESET_PENDING = 'resetAllWallets.isPending';
export const DELETION_PENDING = 'deleteSoftwareWallet.isPending';

export async function finishInterruptedReset(): Promise<void> {
  const isReset = getMmkv().getBoolean(RESET_PENDING);
  if (!isReset && !getMmkv().getBoolean(DELETION_PENDING)) return;
  console.log('finishInterruptedReset >>> what was to be erased was cut off, and goes on');
  const { deleteSoftwareWallet, resetAllWalletsState } = await import('./resetWallets');
  await (isReset ? resetAllWalletsState() : deleteSoftwareWallet());
}
