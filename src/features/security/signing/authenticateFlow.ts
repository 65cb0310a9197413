import { HardwareTransactionVerificationType, selectHardwareTxVerificationType } from '@/state/setting';
import { getStore } from '@/state/store';
import {
  authenticate,
  authenticateWithDeviceCredentials,
  isDeviceSecure,
  isSupported,
  reportAuthenticationErrorUnlessCanceled,
} from './biometricPrompt';

/** The extra check before a card signs. True: go on. Without a sensor there is nothing to check. */
export async function getAuthenticateFlow(force = false): Promise<boolean> {
  const type = selectHardwareTxVerificationType(getStore().getState());
  if (type !== HardwareTransactionVerificationType.BiometricAuthentication && !force) return true;
  if (!(await isSupported())) return true;
  return passes(authenticate, 'getAuthenticateFlow');
}

/** Whether the owner of the phone is there, by a sensor or by the phone's own passcode. */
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
