import type { Keychain } from './keychain';

const TRIAL = 'trial';

/**
 * Whether an entry that can't be opened never will be: it came from another phone, or its key is gone. A keychain that
 * is locked or busy fails in the same words, but then it can't keep a new entry either, or opens the old one by now.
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
