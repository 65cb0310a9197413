import { keychain } from '@/platform/keychain';
import { askKeychain } from '@/platform/keychain/askKeychain';
import { mmkvStorage } from './persistence';
import type { RecordStorage } from './persistor';

const LIES_IN_THE_KEYCHAIN = '{}';

/**
 * Stores slices with secrets in the keychain. The ordinary storage gets a marker in their place: some keychains survive
 * when the app is uninstalled, and without the marker, their old entries are ignored. If the ordinary storage still has
 * the record itself, that one is used.
 */
export const keychainStorage: RecordStorage = {
  async getItem(key) {
    const mark = await mmkvStorage.getItem(key);
    if (mark !== LIES_IN_THE_KEYCHAIN) return mark;
    const answer = await askKeychain(key);
    if (answer.is === 'unreadable') throw answer.error;
    return answer.is === 'there' ? answer.secret : mark;
  },
  async setItem(key, value) {
    await keychain.set(key, value);
    await mmkvStorage.setItem(key, LIES_IN_THE_KEYCHAIN);
  },
};
