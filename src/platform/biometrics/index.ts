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

const accessControl = ACCESS_CONTROL.BIOMETRY_ANY_OR_DEVICE_PASSCODE;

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
    // The library writes "user_cancel" where others write "USER_CANCEL".
    return result.success ? result : { ...result, code: result.error.toUpperCase() };
  },

  async readGuardedItem(service, { title, subtitle, cancelLabel }) {
    const item = await getGenericPassword({
      service,
      accessControl,
      authenticationPrompt: { title, description: subtitle, cancel: cancelLabel },
    });
    return item ? item.password : undefined;
  },

  async writeGuardedItem(service, secret) {
    await resetGenericPassword({ service });
    const accessible = ACCESSIBLE.WHEN_UNLOCKED_THIS_DEVICE_ONLY;
    await setGenericPassword(service, secret, { service, accessControl, accessible });
  },
};
