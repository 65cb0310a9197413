import { getMmkv } from '@/platform/keyValueStore';

/**
 * Marker that is set while a wallet is being imported, with its digest. If it is found at the start, the import was
 * interrupted: it is finished or rolled back.
 */
export const IMPORT_PENDING = 'importSoftwareWallet.pending';

export async function finishInterruptedImport(): Promise<void> {
  if (!getMmkv().getString(IMPORT_PENDING)) return;
  console.log('finishInterruptedImport >>> an import was cut off');
  const { settleImport } = await import('./importSoftwareWallet');
  await settleImport();
}
