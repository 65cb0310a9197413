import { asyncStore } from '@/platform/asyncStore';
import { biometrics } from '@/platform/biometrics';
import { isPromptFailure } from '@/platform/biometrics/keychainFailure';
import { TRUE } from '@/services/secrets/secureKeychainManager';
import { i18n } from '@/ui/i18n/i18n';
import { isUserCancelAuthentication } from './authenticationErrors';

const SERVICE = 'com.quendalion.authentication.v2';
/** Not a secret. It only matters that the platform authenticates the user before it returns the item. */
const MARKER = 'quendalion';
const HAS_BIOMETRIC = 'HAS_BIOMETRIC';

export const promptTexts = () => ({
  title: i18n.t('authentication_title_required'),
  subtitle: i18n.t('authentication_subtitle_required'),
  cancelLabel: i18n.t('btn_cancel'),
});

/** Authenticates the owner of the phone with biometrics or the phone's passcode. */
export const BiometricManager = {
  /** If biometrics can't be checked, they count as missing, and the password is used instead. */
  async getSupportedBiometryType(): Promise<string | undefined> {
    try {
      return await biometrics.getSupportedBiometryType();
    } catch (error) {
      console.warn('BiometricManager.getSupportedBiometryType >>> ', error);
      return undefined;
    }
  },

  hasBiometric: async (): Promise<boolean> => (await asyncStore.getItem(HAS_BIOMETRIC)) === TRUE,

  async setBiometricItem(): Promise<void> {
    await biometrics.writeGuardedItem(SERVICE, MARKER, promptTexts());
    await asyncStore.setItem(HAS_BIOMETRIC, TRUE);
  },

  /** Resolves when the user was authenticated. An unreadable keychain item is created again, once. */
  async authenticate(): Promise<void> {
    if (!(await BiometricManager.hasBiometric())) await BiometricManager.setBiometricItem();
    const read = () => biometrics.readGuardedItem(SERVICE, promptTexts());
    let item: string | undefined;
    try {
      item = await read();
    } catch (error) {
      if (isUserCancelAuthentication(error)) {
        console.log('BiometricManager.authenticate >>> user canceled');
        throw error;
      }
      if (isPromptFailure(error)) throw error;
      console.log('BiometricManager.authenticate >>> getGenericPassword error, will rebuild:', error);
    }
    if (item !== MARKER) {
      const reason = item ? 'password mismatch' : 'item not found';
      console.log('BiometricManager.authenticate >>> rebuilding keychain item, reason: ', reason);
      await BiometricManager.setBiometricItem();
      item = await read();
    }
    if (!item) throw new Error('>>> Biometric.bioAuth Keychain is empty.');
  },
};
