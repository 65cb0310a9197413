import { useResetAndNavigateToWallet, useRootNavigation } from '@/features/navigation/hooks';
import { UserCancelOperationError } from '@/features/security/authenticationErrors';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { SecretUnreadableError } from '@/services/secrets/secureKeychainManager';
import { RepairResult, RepairStatus, selectRepairInfo, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { i18n } from '@/ui/i18n/i18n';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { useTask } from '@/utils/hooks/useTask';
import { importSoftwareWallet } from './importSoftwareWallet';
import { useBioAuthUseCase } from './useBioAuthUseCase';

/** The wallet page shows that a repair was successful, so this must be stored before it opens. */
function tellRepair(): void {
  const { dispatch, getState } = getStore();
  if (selectRepairInfo(getState())?.status !== RepairStatus.Started) return;
  dispatch(setupActions.repairSucceeded(RepairResult.Restored));
}

/** Nothing was changed. A keychain that can't be read now is a reason of its own. */
export const toImportError = (failure: unknown): Error =>
  new Error(
    i18n.t(failure instanceof SecretUnreadableError ? 'secret_error_unreadable' : 'importWallet_error'),
  );

/** Imports a phrase as the phone's wallet, and opens its home. */
export function useImportAndOpen() {
  const { t } = useTranslation();
  const goToWallet = useResetAndNavigateToWallet(useRootNavigation());
  const { setLoading } = useRootLoadingView();

  return async (password: string, mnemonic: string, isBioAuth: boolean): Promise<void> => {
    setLoading(true, t('importWallet_loading'));
    try {
      await importSoftwareWallet(password, mnemonic, isBioAuth);
    } catch (failure) {
      // The original error may contain the phrase, so only its type is reported.
      const report = new Error(`importWallet failed: ${(failure as Error).name}`);
      SentryWrapper.reportError(report, { domain: SentryDomain.AppCore, caller: 'importWallet' });
      throw toImportError(failure);
    } finally {
      setLoading(false);
    }
    tellRepair();
    goToWallet();
  };
}

/** The last step of creating or restoring a wallet: biometrics, import, and opening the wallet. */
export function useImportWalletUseCase() {
  const importAndOpen = useImportAndOpen();
  const bioAuth = useBioAuthUseCase();

  // Nothing is imported if the biometric check fails. Only one import runs at a time.
  const { fetch, error } = useTask(
    async (password: string, mnemonic: string, isBioAuth: boolean): Promise<boolean> => {
      try {
        await bioAuth.bioAuthIfNeeded(isBioAuth);
      } catch (refusal) {
        if (refusal instanceof UserCancelOperationError) return false;
        throw refusal;
      }
      await importAndOpen(password, mnemonic, isBioAuth);
      return true;
    },
    { whileRunning: 'ignore' },
  );

  /** Resolves to whether the wallet was imported. */
  const importWallet = async (password: string, mnemonic: string, isBioAuth: boolean): Promise<boolean> =>
    (await fetch(password, mnemonic, isBioAuth)) === true;

  return { importWallet, error, bioAuth };
}
