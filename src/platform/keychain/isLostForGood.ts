import type { Keychain } from './keychain';

const TRIAL = 'trial';

/**
 * Whether an entry can never be read again, because it came from another phone or its key is gone. A locked or busy
 * keychain fails with the same error. So a new entry is written as a test: a locked keychain rejects it, and a busy one
 * can read the old entry by then.
 */
export async function isLostForGood(keychain: Keychain, name: string): Promise<boolean> {
  const canOpen = (entry: string) =>
    keychain.get(entry).then(
      () => true,
      () => false,
    );
  if (await canOpen(name)) return false;
  try {
    await keychain.set(TRIAL, TRIAL);
    if ((await keychain.get(TRIAL)) !== TRIAL) return false;
    await keychain.remove(TRIAL);
  } catch {
    return false;
  }
  return !(await canOpen(name));
}
