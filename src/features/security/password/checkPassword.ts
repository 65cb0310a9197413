import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { PasswordMissingError, ValidatePasswordError } from '../authenticationErrors';

/**
 * Resolves if the entry is the password. Otherwise throws what to say: only a password that was read makes an entry a
 * wrong one. The keychain is asked each time, because it may answer again.
 */
export async function checkPassword(entry: string): Promise<void> {
  const known = await SecureKeychainManager.getGenericPassword();
  if (!known) throw new PasswordMissingError();
  if (known.password !== entry) throw new ValidatePasswordError('passwordValidation_error_notCorrect');
}
