import { keychain } from '@/platform/keychain';
import { mmkvStorage } from './persistence';
import type { RecordStorage } from './persistor';

const LIES_IN_THE_KEYCHAIN = '{}';

/**
 * For slices that hold secrets. The ordinary storage keeps a marker in their place: some keychains survive an
 * uninstall, and without the marker, entries of a former installation are ignored. A record that is still in the
 * ordinary storage counts.
 */
export const keychainStorage: RecordStorage = {
  async getItem(key) {
    const mark = await mmkvStorage.getItem(key);
    return mark === LIES_IN_THE_KEYCHAIN ? ((await keychain.get(key)) ?? mark) : mark;
  },
  async setItem(key, value) {
    await keychain.set(key, value);
    await mmkvStorage.setItem(key, LIES_IN_THE_KEYCHAIN);
  },
};
