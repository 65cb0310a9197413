/*
 * Sends the chosen destination to the bank service, then reloads the account list and judges the
 * result by that list, not by the reply alone. The page leaves only after a run without an error:
 * to the new account's details if the list has it, or else back. Errors stay on the page in an
 * alert, with the form still there for another attempt.
 */
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { errorToLog, lostReplyOf } from '@/services/bankRamp/apiReplies';
import { arrivesAt, createVirtualAccount, type Destination } from '@/services/bankRamp/createVirtualAccount';
import { useGetVirtualAccountsUseCase } from '@/services/bankRamp/loads';
import { BridgeXyzAccountStatus } from '@/services/bankRamp/virtualAccounts';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { useTask } from '@/utils/hooks/useTask';
import { RouteName } from '@/utils/routeName.table';
import { useBridgeXyzNavigation } from '../bankRampNavigation';
import { useShownError } from '../shared/shownError';
import { DestinationForm } from './DestinationForm';

/** Opens a bank account that forwards deposits to a wallet as coins. */
export function BridgeXyzCreateVirtualAccountScreen() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const { replace } = useBridgeXyzNavigation();
  const { railCurrency } = useRouteParams(RouteName.BRIDGE_XYZ_CREATE_VIRTUAL_ACCOUNT);
  const { fetch: refreshAccounts } = useGetVirtualAccountsUseCase();
  const creating = useTask(
    async (destination: Destination) => {
      // A lost reply doesn't prove that no account was opened. Its error is therefore kept for
      // later, and the list is loaded in either case.
      const lost = await lostReplyOf(createVirtualAccount(railCurrency, destination));
      const accounts = await refreshAccounts();
      const made = accounts?.find(
        ({ fiatInfo, status }) =>
          fiatInfo.currency === railCurrency && status === BridgeXyzAccountStatus.Activated,
      );
      // Otherwise deposits would go to somebody else's address.
      if (made && !arrivesAt(made, destination))
        throw new Error(t('bridgeXyz_createVirtualAccount_error_differs'));
      // With a list that lacks the account, the lost request's own error is shown. Without a list
      // nobody knows the outcome, so a separate message says that. If the reply did arrive but the
      // account isn't listed as activated yet, the id stays undefined and no error is raised.
      if (lost && !made) throw accounts ? lost : new Error(t('bridgeXyz_error_lostReply'));
      return { virtualAccountId: made?.id };
    },
    {
      whileRunning: 'ignore',
      toError(error) {
        console.error(`useCreateVirtualAccountUseCase >>> error: ${errorToLog(error)}`);
        return error;
      },
    },
  );
  return (
    <BackgroundSafeAreaView>
      <BackHeader
        title={t('bridgeXyz_createVirtualAccount_title', { currency: railCurrency })}
        onBackPressed={goBack}
      />
      <DestinationForm
        railCurrency={railCurrency}
        description={t('bridgeXyz_createVirtualAccount_des')}
        buttonText={t('bridgeXyz_createVirtualAccount_btn')}
        isBusy={creating.loading}
        onSubmit={async destination => {
          // No result means that the task failed or was ignored, so the page stays. `replace`
          // takes the form out of the history, so going back from the details can't lead to it
          // again.
          const made = await creating.fetch(destination);
          if (made?.virtualAccountId)
            replace(RouteName.BRIDGE_XYZ_VIRTUAL_ACCOUNT_DETAIL, { virtualAccountId: made.virtualAccountId });
          else if (made) goBack();
        }}
      />
      <ErrorAlert error={useShownError(creating.error)} />
    </BackgroundSafeAreaView>
  );
}
