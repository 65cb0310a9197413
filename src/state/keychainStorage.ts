import { keychain } from '@/platform/keychain';
import { mmkvStorage } from './persistence';
import type { RecordStorage } from './persistor';

const LIES_IN_THE_KEYCHAIN = '{}';

/**
 * For slices that hold secrets. The ordinary storage keeps a mark in their place: some keychains outlive the application,
 * and what a former installation left there belongs to nobody. A record that still lies in the ordinary storage counts.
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
