import { BiometricAuthenticationError, isUserCancelAuthentication } from '../authenticationErrors';
import { BiometricManager } from '../biometricManager';

/**
 * For pages that take the password, too. Resolves to false if the user cancelled. If the phone couldn't confirm its owner,
 * throws what to say beside the password.
 */
export async function authenticateWithoutPassword(): Promise<boolean> {
  try {
    await BiometricManager.authenticate();
    return true;
  } catch (failure) {
    console.log('authenticateWithoutPassword >>> ', failure);
    if (isUserCancelAuthentication(failure)) return false;
    throw new BiometricAuthenticationError('passwordValidation_error_notConfirmed');
  }
}
