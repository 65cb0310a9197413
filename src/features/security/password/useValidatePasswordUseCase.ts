import { useCallback, useRef, useState } from 'react';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { ObjectUtils } from '@/utils/objects';
import {
  BiometricAuthenticationError,
  isUserCancelAuthentication,
  ValidatePasswordError,
} from '../authenticationErrors';
import { BiometricManager } from '../biometricManager';

const NO_PASSWORD = 'useValidatePasswordForTxUseCase getPassword keychainInfo is null.';

/** Checks the entered password, or authenticates the user through the phone instead. */
export function useValidatePasswordUseCase(
  enteredPassword: string,
  onValidated?: () => void,
  onCanceled?: () => void,
) {
  const [error, setError] = useState<Error>();
  const stored = useRef<string>(undefined);

  const fetchPassword = useCallback(async () => {
    try {
      const entry = await SecureKeychainManager.getGenericPassword(true);
      stored.current = ObjectUtils.checkNotNull(entry, NO_PASSWORD).password;
    } catch (failure) {
      setError(failure as Error);
    }
  }, []);

  const validate = () => {
    if (stored.current && stored.current === enteredPassword) onValidated?.();
    else setError(new ValidatePasswordError('passwordValidation_error_notCorrect'));
  };

  const resetValidation = useCallback(() => {
    setError(undefined);
    stored.current = undefined;
  }, []);

  const biometricAuthentication = async () => {
    try {
      await BiometricManager.authenticate();
    } catch (failure) {
      if (isUserCancelAuthentication(failure)) return onCanceled?.();
      console.log('useValidatePasswordUseCase.biometricAuthentication >>> ', failure);
      return setError(new BiometricAuthenticationError('passwordValidation_error_notConfirmed'));
    }
    onValidated?.();
  };

  return { error, fetchPassword, validate, resetValidation, biometricAuthentication };
}
