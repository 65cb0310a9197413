import { useCallback, useState } from 'react';
import {
  BiometricAuthenticationError,
  isUserCancelAuthentication,
  UserCancelOperationError,
} from '@/features/security/authenticationErrors';
import { BiometricManager } from '@/features/security/biometricManager';
import { useMountEffect } from '@/utils/hooks/lifecycle';

/** Whether to confirm transactions with biometrics, and a test that they work. */
export function useBioAuthUseCase() {
  const [isBioAuth, setBioAuth] = useState(true);
  const [isBioAuthDisabled, setIsBioAuthDisabled] = useState(false);
  const [error, setError] = useState<Error>();

  useMountEffect(() => {
    BiometricManager.getSupportedBiometryType().then(type => {
      if (type) return;
      setIsBioAuthDisabled(true);
      setBioAuth(false);
    });
  });

  const bioAuthIfNeeded = useCallback(async (isWanted: boolean) => {
    setError(undefined);
    if (!isWanted) return;
    try {
      await BiometricManager.authenticate();
    } catch (failure) {
      const { message } = failure as Error;
      const known = isUserCancelAuthentication(failure)
        ? new UserCancelOperationError(message)
        : new BiometricAuthenticationError(message);
      setError(known);
      throw known;
    }
  }, []);

  const resetBioAuth = useCallback(() => setError(undefined), []);

  return { isBioAuth, setBioAuth, isBioAuthDisabled, error, bioAuthIfNeeded, resetBioAuth };
}
