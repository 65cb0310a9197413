import {
  AuthenticationType,
  authenticateAsync,
  getEnrolledLevelAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  SecurityLevel,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import {
  ACCESS_CONTROL,
  ACCESSIBLE,
  getGenericPassword,
  getSupportedBiometryType,
  resetGenericPassword,
  STORAGE_TYPE,
  setGenericPassword,
} from 'react-native-keychain';
import { deviceFacts } from '@/platform/device';
import type { Biometrics, PromptTexts, SensorName } from './biometrics';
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

/**
 * Up to Android 10, a phone without a fingerprint or face stores the item where nobody is asked, and goes on reading it
 * there when one is set up later.
 */
const OPEN_STORAGE: string[] = [STORAGE_TYPE.AES_GCM_NO_AUTH, STORAGE_TYPE.AES_CBC];

async function requireGuard(service: string, storage: string): Promise<void> {
  if (!OPEN_STORAGE.includes(storage)) return;
  await resetGenericPassword({ service });
  throw new Error('biometrics >>> this phone would open the item without asking for its owner');
}

/** Android phones that have both are opened by finger. */
function nameSensor(kinds: AuthenticationType[]): SensorName | undefined {
  const isApples = deviceFacts.platform === 'ios';
  if (kinds.includes(AuthenticationType.FINGERPRINT)) return isApples ? 'TouchID' : 'Fingerprint';
  if (kinds.includes(AuthenticationType.FACIAL_RECOGNITION)) return isApples ? 'FaceID' : 'Face';
  return undefined;
}

const toPrompt = ({ title, subtitle, cancelLabel }: PromptTexts) => ({
  title,
  description: subtitle,
  cancel: cancelLabel,
});

const tellPromptFailure = (failure: unknown): never => {
  throw toPromptFailure(failure);
};

export const biometrics: Biometrics = {
  getSupportedBiometryType: async () => (await getSupportedBiometryType()) ?? undefined,

  async getFacts() {
    const [hasSensor, isEnrolled, level, kinds] = await Promise.all([
      hasHardwareAsync(),
      isEnrolledAsync(),
      getEnrolledLevelAsync(),
      supportedAuthenticationTypesAsync(),
    ]);
    const isDeviceSecure = level !== SecurityLevel.NONE;
    return {
      sensorName: nameSensor(kinds),
      isSensorAvailable: hasSensor && isEnrolled,
      // If Face ID is turned off for this application, an iPhone says that it has no hardware, but still names the kind.
      // Without a face set up, it has hardware. Android names no kind if there is none.
      isSensorRefused: !hasSensor && kinds.length > 0 && isDeviceSecure,
      isDeviceSecure,
    };
  },

  async prompt({ title, subtitle, cancelLabel }, { allowDeviceCredentials }) {
    const result = await authenticateAsync({
      promptMessage: title,
      promptSubtitle: subtitle,
      cancelLabel,
      disableDeviceFallback: !allowDeviceCredentials,
      // After a wrong finger, iPhones would offer a passcode that doesn't count here.
      ...(!allowDeviceCredentials && { fallbackLabel: '' }),
    });
    // The library writes "user_cancel", other code "USER_CANCEL".
    return result.success ? result : { ...result, code: result.error.toUpperCase() };
  },

  async readGuardedItem(service, texts) {
    await requireScreenLock();
    const item = await getGenericPassword({
      service,
      accessControl,
      authenticationPrompt: toPrompt(texts),
    }).catch(tellPromptFailure);
    if (!item) return undefined;
    await requireGuard(service, item.storage);
    return item.password;
  },

  async writeGuardedItem(service, secret, texts) {
    await requireScreenLock();
    await resetGenericPassword({ service });
    const stored = await setGenericPassword(service, secret, {
      service,
      accessControl,
      accessible: ACCESSIBLE.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
      // Android asks before it encrypts, too.
      authenticationPrompt: toPrompt(texts),
    }).catch(tellPromptFailure);
    if (!stored) throw new Error('biometrics >>> the item was not stored');
    await requireGuard(service, stored.storage);
  },
};
