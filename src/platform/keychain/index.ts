import {
  ACCESSIBLE,
  getGenericPassword,
  resetGenericPassword,
  setGenericPassword,
} from 'react-native-keychain';
import type { Keychain } from './keychain';

/** Only readable while the phone is unlocked, and never copied to another phone by a backup. */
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
