import { useResetAndNavigateToWallet, useRootNavigation } from '@/features/navigation/hooks';
import { UserCancelOperationError } from '@/features/security/authenticationErrors';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { RepairResult, RepairStatus, selectRepairInfo, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { useTask } from '@/utils/hooks/useTask';
import { importSoftwareWallet } from './importSoftwareWallet';
import { useBioAuthUseCase } from './useBioAuthUseCase';

/** The home says that a repair has worked, and forgets one that is unfinished: it must know before it opens. */
function tellRepair(): void {
  const { dispatch, getState } = getStore();
  if (selectRepairInfo(getState())?.status !== RepairStatus.Started) return;
  dispatch(setupActions.repairSucceeded(RepairResult.Restored));
}

/** The last step of creating and of restoring: the sensor's consent, the import, the wallet. */
export function useImportWalletUseCase() {
  const { t } = useTranslation();
  const goToWallet = useResetAndNavigateToWallet(useRootNavigation());
  const { setLoading } = useRootLoadingView();
  const bioAuth = useBioAuthUseCase();

  // Without the biometric consent nothing is imported, and only one import runs at a time.
  const { fetch, error } = useTask(
    async (password: string, mnemonic: string, isBioAuth: boolean): Promise<boolean> => {
      try {
        await bioAuth.bioAuthIfNeeded(isBioAuth);
      } catch (refusal) {
        if (refusal instanceof UserCancelOperationError) return false;
        throw refusal;
      }
      setLoading(true, t('importWallet_loading'));
      try {
        await importSoftwareWallet(password, mnemonic, isBioAuth);
      } catch (failure) {
        // What went wrong may quote the phrase: only the kind of it goes on.
        const report = new Error(`importWallet failed: ${(failure as Error).name}`);
        SentryWrapper.reportError(report, { domain: SentryDomain.AppCore, caller: 'importWallet' });
        throw new Error(t('importWallet_error'));
      } finally {
        setLoading(false);
      }
      tellRepair();
      goToWallet();
      return true;
    },
    { whileRunning: 'ignore' },
  );

  /** Answers whether the wallet is there. */
  const importWallet = async (password: string, mnemonic: string, isBioAuth: boolean): Promise<boolean> =>
    (await fetch(password, mnemonic, isBioAuth)) === true;

  return { importWallet, error, bioAuth };
}
