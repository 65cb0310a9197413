import {
  authenticateAsync,
  getEnrolledLevelAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  SecurityLevel,
} from 'expo-local-authentication';
import {
  ACCESS_CONTROL,
  ACCESSIBLE,
  getGenericPassword,
  getSupportedBiometryType,
  resetGenericPassword,
  setGenericPassword,
} from 'react-native-keychain';
import type { Biometrics } from './biometrics';
import { toPromptFailure } from './keychainFailure';

const accessControl = ACCESS_CONTROL.BIOMETRY_ANY_OR_DEVICE_PASSCODE;

/**
 * On a phone without a screen lock, Android's keychain stores the item unprotected and returns it without a prompt.
 * Anybody who can remove the lock would pass our check too.
 */
async function requireScreenLock(): Promise<void> {
  if ((await getEnrolledLevelAsync()) === SecurityLevel.NONE) {
    throw new Error('biometrics >>> this phone has no screen lock that could ask for its owner');
  }
}

export const biometrics: Biometrics = {
  getSupportedBiometryType: async () => (await getSupportedBiometryType()) ?? undefined,

  async getFacts() {
    const [hasSensor, isEnrolled, level] = await Promise.all([
      hasHardwareAsync(),
      isEnrolledAsync(),
      getEnrolledLevelAsync(),
    ]);
    return { isSensorAvailable: hasSensor && isEnrolled, isDeviceSecure: level !== SecurityLevel.NONE };
  },

  async prompt({ title, subtitle, cancelLabel }, { allowDeviceCredentials }) {
    const result = await authenticateAsync({
      promptMessage: title,
      promptSubtitle: subtitle,
      cancelLabel,
      disableDeviceFallback: !allowDeviceCredentials,
    });
    // The library writes "user_cancel", other code "USER_CANCEL".
    return result.success ? result : { ...result, code: result.error.toUpperCase() };
  },

  async readGuardedItem(service, { title, subtitle, cancelLabel }) {
    await requireScreenLock();
    const item = await getGenericPassword({
      service,
      accessControl,
      authenticationPrompt: { title, description: subtitle, cancel: cancelLabel },
    }).catch(failure => {
      throw toPromptFailure(failure);
    });
    return item ? item.password : undefined;
  },

  async writeGuardedItem(service, secret) {
    await requireScreenLock();
    await resetGenericPassword({ service });
    const accessible = ACCESSIBLE.WHEN_UNLOCKED_THIS_DEVICE_ONLY;
    await setGenericPassword(service, secret, { service, accessControl, accessible });
  },
};
