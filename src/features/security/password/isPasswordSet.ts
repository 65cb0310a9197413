import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { selectHasPassword } from '@/state/setting';
import { getStore } from '@/state/store';

/**
 * Whether the password must be entered before it is changed. iPhones keep the keychain when the app is deleted, so a
 * password that nobody has set here may lie in it. It only matters if it opens a wallet that lies there, too.
 */
export async function isPasswordSet(): Promise<boolean> {
  if ((await SecureKeychainManager.askForPassword()).is === 'missing') return false;
  return (
    selectHasPassword(getStore().getState()) || (await SecureKeychainManager.askForPhrase()).is !== 'missing'
  );
}
