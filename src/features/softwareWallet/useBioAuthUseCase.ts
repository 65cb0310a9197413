/*
 * Holds the biometrics switch of wallet setup and runs the check behind it. The switch starts on,
 * and goes off and disabled once the device reports no biometry type. Before an import,
 * bioAuthIfNeeded is awaited: it resolves if biometrics aren't wanted or succeed, and otherwise
 * throws.
 */
import { useCallback, useState } from 'react';
import {
  BiometricAuthenticationError,
  isUserCancelAuthentication,
  UserCancelOperationError,
} from '@/features/security/authenticationErrors';
import { BiometricManager } from '@/features/security/biometricManager';
import { useBiometryName } from '@/features/security/useBiometryName';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** Whether to confirm transactions with biometrics, and a test that they work. */
export function useBioAuthUseCase() {
  const [isBioAuth, setBioAuth] = useState(true);
  const [isBioAuthDisabled, setIsBioAuthDisabled] = useState(false);
  const [error, setError] = useState<Error>();
  const { t } = useTranslation();
  const { biometry } = useBiometryName();
  const option = t('setPassword_label_turnOnFaceId', { biometry });
  // Read through a ref, so that bioAuthIfNeeded keeps its identity and still uses the current
  // language and biometry name.
  const latestText = useLatestRef(t('setPassword_error_notConfirmed', { option }));

  useMountEffect(() => {
    BiometricManager.getSupportedBiometryType().then(type => {
      if (type) return;
      setIsBioAuthDisabled(true);
      setBioAuth(false);
    });
  });

  const bioAuthIfNeeded = useCallback(
    async (isWanted: boolean) => {
      setError(undefined);
      if (!isWanted) return;
      try {
        await BiometricManager.authenticate();
      } catch (failure) {
        console.log('useBioAuthUseCase.bioAuthIfNeeded >>> ', failure);
        // Cancelling gets its own type, because useImportWalletUseCase turns it into a plain false
        // instead of an error.
        const known = isUserCancelAuthentication(failure)
          ? new UserCancelOperationError((failure as Error).message)
          : new BiometricAuthenticationError(latestText.current);
        setError(known);
        // The state is for display. The throw is what stops the caller from importing.
        throw known;
      }
    },
    [latestText],
  );

  const resetBioAuth = useCallback(() => setError(undefined), []);

  return { isBioAuth, setBioAuth, isBioAuthDisabled, error, bioAuthIfNeeded, resetBioAuth };
}
