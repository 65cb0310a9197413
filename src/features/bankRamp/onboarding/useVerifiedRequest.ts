/*
 * Sends the request that a code from an e-mail confirms, either to register a customer or to
 * change a virtual account, and opens the page with the result. The flow in the route's parameters
 * picks the branch, and `useTask` gives the screen the loading state and the error. After a
 * change, the accounts are read again and the listed one is compared with the request before a
 * success is tracked and shown. An error from either branch is logged and then mapped for display.
 */
import { CommonActions } from '@react-navigation/native';
import { errorToLog, lostReplyOf } from '@/services/bankRamp/apiReplies';
import { arrivesAt } from '@/services/bankRamp/createVirtualAccount';
import { useGetVirtualAccountsUseCase } from '@/services/bankRamp/loads';
import { onboardCustomer } from '@/services/bankRamp/onboardCustomer';
import { updateVirtualAccount } from '@/services/bankRamp/updateVirtualAccount';
import { trackActionEvent } from '@/services/tracking/enteredEvents';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { bridgeXyzActions, selectEnterSource, selectVirtualAccounts } from '@/state/bridgeXyz';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';
import { delay } from '@/utils/delay';
import { useIsMountedRef } from '@/utils/hooks/lifecycle';
import { useTask } from '@/utils/hooks/useTask';
import { RouteName } from '@/utils/routeName.table';
import { SECOND } from '@/utils/time';
import { useBridgeXyzNavigation } from '../bankRampNavigation';
import { logCustomerKycStatus } from '../profile/kycStatusLog';
import { type BankRampStackRoutes, Flow } from '../routes';
import { mapOtpUseCaseDisplayError } from './mapOtpUseCaseDisplayError';

/** Between two questions for what a change has led to. */
const PAUSE_MS = 3 * SECOND;

/** `fetch` takes the code from the e-mail, sends the request that needed it, and opens the result. */
export function useVerifiedRequest(params: BankRampStackRoutes['BRIDGE_XYZ_VERIFY_EMAIL']) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const navigation = useBridgeXyzNavigation();
  const { fetch: refreshAccounts } = useGetVirtualAccountsUseCase();
  const isMounted = useIsMountedRef();

  /** Until there is an answer: without one, the next page would show the old address. */
  const askForAccounts = async () => {
    // There is no limit to the attempts: only an answer or leaving the screen ends the loop. An
    // empty list is an answer too.
    for (;;) {
      const accounts = await refreshAccounts();
      if (accounts || !isMounted.current) return accounts;
      await delay(PAUSE_MS);
    }
  };

  // The customer is put into the store before the navigation, so it is there when the profile page
  // opens.
  const openCustomer = async (otp: string, fullName: string) => {
    const { dispatch, getState } = getStore();
    const customer = await onboardCustomer(params.validEmail, otp, fullName);
    dispatch(bridgeXyzActions.customerInitialized(customer));
    trackActionEvent({
      eventName: ActionEventName.BRIDGE_EMAIL_VERIFY_LOGIN,
      currentRouteName: RouteName.BRIDGE_XYZ_VERIFY_EMAIL,
      extraProperties: { source: selectEnterSource(getState()) },
    });
    logCustomerKycStatus(customer.customerId, customer.kycStatus);
    // Remove the form and the code screen, so that going back closes the bank ramp.
    const routes = [{ name: RouteName.BRIDGE_XYZ_CUSTOMER_PROFILE }];
    navigation.dispatch(CommonActions.reset({ index: 0, routes }));
  };

  const changeAccount = async (
    otp: string,
    change: Extract<typeof params, { flow: Flow.UpdateVirtualAccount }>['updateVirtualAccountParams'],
  ) => {
    // Without a reply, the service may still have made the change. So the error is kept and not
    // thrown yet, and the list decides.
    const lost = await lostReplyOf(updateVirtualAccount(params.validEmail, otp, change));
    const { virtualAccountId } = change;
    // Only used for the currency in the tracked event, which stays undefined if the store doesn't
    // hold the account.
    const account = selectVirtualAccounts(getStore().getState()).find(({ id }) => id === virtualAccountId);
    const changed = (await askForAccounts())?.find(({ id }) => id === virtualAccountId);
    // With neither a reply nor the account in the list, nothing tells how the change ended, and
    // the message says so. If a reply came, a missing account doesn't stop the success.
    if (lost && !changed) throw new Error(t('bridgeXyz_error_lostReply'));
    // Don't report a success if the deposits still go to another address.
    if (changed && !arrivesAt(changed, change))
      throw lost ?? new Error(t('bridgeXyz_editVirtualAccount_error_differs'));
    // A lost reply gets this far only if the list shows the account as requested. If the list
    // shows something else, the lost reply itself was thrown above.
    trackActionEvent({
      eventName: ActionEventName.BRIDGE_VA_DETAIL_ADDRESS_EDITED,
      currentRouteName: RouteName.BRIDGE_XYZ_VIRTUAL_ACCOUNT_DETAIL,
      extraProperties: { va_fiat_type: account?.fiatInfo.currency },
    });
    // A user who has left the screen meanwhile isn't pulled to another page, but the toast still
    // reports the result.
    if (isMounted.current)
      navigation.popTo(RouteName.BRIDGE_XYZ_VIRTUAL_ACCOUNT_DETAIL, { virtualAccountId });
    showToast(t('bridgeXyz_editVirtualAccount_saved'));
  };

  return useTask(
    async (otp: string) => {
      // The check also narrows the type: `fullName` belongs to this flow, and
      // `updateVirtualAccountParams` to the other.
      if (params.flow === Flow.OnboardCustomer) await openCustomer(otp, params.fullName);
      else await changeAccount(otp, params.updateVirtualAccountParams);
      return true;
    },
    {
      whileRunning: 'ignore',
      // The log gets the error as it was thrown, because the mapped one can carry a translated
      // text instead.
      toError(error) {
        console.error(`useVerifiedRequest >>> ${params.flow} error: ${errorToLog(error)}`);
        return mapOtpUseCaseDisplayError(error);
      },
    },
  );
}
