import { getMmkv } from '@/platform/keyValueStore';

/** Stands while a reset runs. A start that finds it finishes what was cut off. */
export const RESET_PENDING = 'resetAllWallets.isPending';

export async function finishInterruptedReset(): Promise<void> {
  if (!getMmkv().getBoolean(RESET_PENDING)) return;
  console.log('finishInterruptedReset >>> a reset of all wallets was cut off and goes on');
  const { resetAllWalletsState } = await import('./resetWallets');
  await resetAllWalletsState();
}
