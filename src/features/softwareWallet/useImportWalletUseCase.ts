import { useRef, useState } from 'react';
import { useResetAndNavigateToWallet, useRootNavigation } from '@/features/navigation/hooks';
import { UserCancelOperationError } from '@/features/security/authenticationErrors';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { importSoftwareWallet } from './importSoftwareWallet';
import { useBioAuthUseCase } from './useBioAuthUseCase';

/** The last step of creating and of restoring: the sensor's consent, the import, the wallet. */
export function useImportWalletUseCase() {
  const { t } = useTranslation();
  const goToWallet = useResetAndNavigateToWallet(useRootNavigation());
  const { setLoading } = useRootLoadingView();
  const bioAuth = useBioAuthUseCase();
  const [error, setError] = useState<Error>();
  const isRunning = useRef(false);

  /** Nothing is imported without the consent, and never two at once. Answers whether the wallet is there. */
  const importWallet = async (password: string, mnemonic: string, isBioAuth: boolean): Promise<boolean> => {
    if (isRunning.current) return false;
    isRunning.current = true;
    try {
      return await importOnce(password, mnemonic, isBioAuth);
    } finally {
      isRunning.current = false;
    }
  };

  const importOnce = async (password: string, mnemonic: string, isBioAuth: boolean): Promise<boolean> => {
    setError(undefined);
    try {
      await bioAuth.bioAuthIfNeeded(isBioAuth);
    } catch (refusal) {
      if (!(refusal instanceof UserCancelOperationError)) setError(refusal as Error);
      return false;
    }
    setLoading(true, t('importWallet_loading'));
    try {
      await importSoftwareWallet(password, mnemonic, isBioAuth);
    } catch (failure) {
      // What went wrong may quote the phrase: only the kind of it goes on.
      const report = new Error(`importWallet failed: ${(failure as Error).name}`);
      SentryWrapper.reportError(report, { domain: SentryDomain.AppCore, caller: 'importWallet' });
      setError(new Error(t('importWallet_error')));
      return false;
    } finally {
      setLoading(false);
    }
    goToWallet();
    return true;
  };

  return { importWallet, error, bioAuth };
}
