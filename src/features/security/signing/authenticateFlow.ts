import { commonActions, type ModalContent } from '@/state/common';
import { HardwareTransactionVerificationType, selectHardwareTxVerificationType } from '@/state/setting';
import { getStore } from '@/state/store';
import type { TextKey } from '@/ui/i18n/translations';
import {
  authenticate,
  authenticateWithDeviceCredentials,
  hasRefused,
  isDeviceSecure,
  isSensorRefused,
  isSupported,
  reportAuthenticationErrorUnlessCanceled,
} from './biometricPrompt';

export interface OwnerMessage extends ModalContent {
  subtitle: TextKey;
}

/** Phones refuse all fingers for a while after several wrong ones. */
const NOT_CONFIRMED: OwnerMessage = { logo: '', title: '', subtitle: 'authentication_error_notConfirmed' };

const showMessage = (message: OwnerMessage): void => {
  getStore().dispatch(commonActions.showModal(message));
};

/** The optional biometric check before a card signs. False if it failed or was cancelled. */
export async function getAuthenticateFlow(force = false): Promise<boolean> {
  const type = selectHardwareTxVerificationType(getStore().getState());
  if (type !== HardwareTransactionVerificationType.BiometricAuthentication && !force) return true;
  if (!(await isSupported()) && !(await isSensorRefused())) return true;
  return passes(authenticateWithSensorOrPasscode, 'getAuthenticateFlow', showMessage);
}

/**
 * iPhones ask whether an application may use Face ID when it first does so, and anybody can take it back in the
 * settings. A card must not pay without a question then, so the phone's passcode is asked for.
 */
async function authenticateWithSensorOrPasscode(): Promise<true> {
  try {
    return await authenticate();
  } catch (error) {
    if (await isSensorRefused()) return authenticateWithDeviceCredentials();
    throw error;
  }
}

/** Authenticates the phone's owner with biometrics or the phone's passcode. */
export async function getDeviceOwnerAuthenticateFlow(tell = showMessage): Promise<boolean> {
  if (!(await isDeviceSecure())) return true;
  return passes(authenticateWithDeviceCredentials, 'getDeviceOwnerAuthenticateFlow', tell);
}

/** Tells why the press had no effect, unless the user has cancelled. */
async function passes(
  prompt: () => Promise<true>,
  caller: string,
  tell: (message: OwnerMessage) => void,
): Promise<boolean> {
  try {
    return await prompt();
  } catch (error) {
    reportAuthenticationErrorUnlessCanceled(error, caller);
    if (hasRefused(error)) tell(NOT_CONFIRMED);
    return false;
  }
}
