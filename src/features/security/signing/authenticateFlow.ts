import { HardwareTransactionVerificationType, selectHardwareTxVerificationType } from '@/state/setting';
import { getStore } from '@/state/store';
import {
  authenticate,
  authenticateWithDeviceCredentials,
  isDeviceSecure,
  isSupported,
  reportAuthenticationErrorUnlessCanceled,
} from './biometricPrompt';

/** The optional biometric check before a card signs. False if it failed or was cancelled. */
export async function getAuthenticateFlow(force = false): Promise<boolean> {
  const type = selectHardwareTxVerificationType(getStore().getState());
  if (type !== HardwareTransactionVerificationType.BiometricAuthentication && !force) return true;
  if (!(await isSupported())) return true;
  return passes(authenticate, 'getAuthenticateFlow');
}

/** Authenticates the phone's owner with biometrics or the phone's passcode. */
export async function getDeviceOwnerAuthenticateFlow(): Promise<boolean> {
  if (!(await isDeviceSecure())) return true;
  return passes(authenticateWithDeviceCredentials, 'getDeviceOwnerAuthenticateFlow');
}

async function passes(prompt: () => Promise<true>, caller: string): Promise<boolean> {
  try {
    return await prompt();
  } catch (error) {
    reportAuthenticationErrorUnlessCanceled(error, caller);
    return false;
  }
}
