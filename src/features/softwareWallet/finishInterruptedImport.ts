import { getMmkv } from '@/platform/keyValueStore';

/** Stands while a wallet is imported, and tells which. A start that finds it finishes the import, or takes it back. */
export const IMPORT_PENDING = 'importSoftwareWallet.pending';

export async function finishInterruptedImport(): Promise<void> {
  if (!getMmkv().getString(IMPORT_PENDING)) return;
  console.log('finishInterruptedImport >>> an import was cut off');
  const { settleImport } = await import('./importSoftwareWallet');
  await settleImport();
}
