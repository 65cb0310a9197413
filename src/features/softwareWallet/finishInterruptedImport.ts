import { getMmkv } from '@/platform/keyValueStore';

/**
 * Set while a wallet is being imported, with its digest. If it is found when the app starts, the import was
 * interrupted, and is finished or undone.
 */
export const IMPORT_PENDING = 'importSoftwareWallet.pending';

export async function finishInterruptedImport(): Promise<void> {
  if (!getMmkv().getString(IMPORT_PENDING)) return;
  console.log('finishInterruptedImport >>> an import was cut off');
  const { settleImport } = await import('./importSoftwareWallet');
  await settleImport();
}
