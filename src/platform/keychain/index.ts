import {
  ACCESSIBLE,
  getGenericPassword,
  resetGenericPassword,
  setGenericPassword,
} from 'react-native-keychain';
import type { Keychain } from './keychain';

/**
 * On iPhones: only readable while the phone is unlocked, and never copied to another phone by a backup. Android's side of
 * the library ignores this. There, the key can't leave the phone either, but also works while the phone is locked.
 */
const accessible = ACCESSIBLE.WHEN_UNLOCKED_THIS_DEVICE_ONLY;

export const keychain: Keychain = {
  async get(name) {
    const entry = await getGenericPassword({ service: name });
    return entry ? entry.password : undefined;
  },
  async set(name, secret) {
    if (!(await setGenericPassword(name, secret, { service: name, accessible }))) {
      throw new Error(`keychain >>> ${name} was not stored`);
    }
  },
  async remove(name) {
    await resetGenericPassword({ service: name });
  },
};
