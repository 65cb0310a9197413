import { useCallback, useRef, useState } from 'react';
import { useIsMountedRef } from '@/utils/hooks/lifecycle';
import { BiometricAuthenticationError, isUserCancelAuthentication } from '../authenticationErrors';
import { BiometricManager } from '../biometricManager';
import { checkPassword } from './checkPassword';

/** Checks the entered password, or authenticates the user through the phone instead. */
export function useValidatePasswordUseCase(
  enteredPassword: string,
  onValidated?: () => void,
  onCanceled?: () => void,
) {
  const [error, setError] = useState<Error>();
  const isMounted = useIsMountedRef();
  const isChecking = useRef(false);

  const validate = async () => {
    if (isChecking.current) return;
    isChecking.current = true;
    try {
      await checkPassword(enteredPassword);
    } catch (failure) {
      return setError(failure as Error);
    } finally {
      isChecking.current = false;
    }
    if (isMounted.current) onValidated?.();
  };

  const resetValidation = useCallback(() => setError(undefined), []);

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

  return { error, validate, resetValidation, biometricAuthentication };
}
