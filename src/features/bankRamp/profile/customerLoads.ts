/*
 * Loads the customer's profile, accounts, bank accounts and payout options, and exposes their
 * state to the page. Replies go into the store, and the returned object carries only errors and
 * flags. After the accounts are loaded, a closed account in euros may be replaced, and the list is
 * then loaded a second time.
 */
import { requireData } from '@/services/bankRamp/apiReplies';
import { getBridgeXyzApi } from '@/services/bankRamp/bridgeXyzApi';
import { CustomerRefreshedPayloadMapper } from '@/services/bankRamp/customerProfile';
import {
  isStillCustomer,
  useGetExternalAccountsUseCase,
  useGetOfframpCurrencyOptionsUseCase,
  useGetVirtualAccountsWithOptionsUseCase,
} from '@/services/bankRamp/loads';
import { bridgeXyzActions, selectCustomerProfile, selectVirtualAccounts } from '@/state/bridgeXyz';
import { getStore } from '@/state/store';
import { useTask } from '@/utils/hooks/useTask';
import { logCustomerKycStatus } from './kycStatusLog';
import { useMigrateEurVirtualAccountUseCase } from './useMigrateEurVirtualAccountUseCase';

export function useGetCustomerUseCase(customerId: string) {
  return useTask(() => {
    // Without a customer there is nothing to request.
    if (!customerId) return undefined;
    return (async () => {
      const reply = await getBridgeXyzApi().getCustomer(customerId);
      const customer = CustomerRefreshedPayloadMapper.fromApiResult(
        requireData('useGetCustomerUseCase', reply),
      );
      // The customer may have changed while the request was running. Such a reply must not
      // overwrite the current profile, and false keeps `isCustomerKnown` from becoming true.
      if (!isStillCustomer(customerId)) return false;
      const { dispatch, getState } = getStore();
      // Must come before the dispatch, which replaces the status compared here. If no profile is
      // stored yet, the first status is logged too.
      if (selectCustomerProfile(getState())?.kycStatus !== customer.kycStatus) {
        logCustomerKycStatus(customerId, customer.kycStatus);
      }
      dispatch(bridgeXyzActions.customerRefreshed(customer));
      return true;
    })();
  });
}

/** Loads all data of the customer's page in parallel. */
export function useCustomerLoads(customerId: string) {
  const customer = useGetCustomerUseCase(customerId);
  const accounts = useGetVirtualAccountsWithOptionsUseCase(customerId);
  const bankAccounts = useGetExternalAccountsUseCase(customerId);
  const { fetch: fetchPayoutOptions } = useGetOfframpCurrencyOptionsUseCase();
  const migration = useMigrateEurVirtualAccountUseCase();

  const refresh = async () => {
    const loadAccounts = async () => {
      // An outdated list may lack a new account, which would then be opened twice.
      if (!(await accounts.fetch())) return;
      // Reads the store now, after the fetch, since a list captured during rendering would be the
      // one from before it.
      const isMoved = await migration.fetch(selectVirtualAccounts(getStore().getState()));
      if (isMoved) await accounts.fetch();
    };
    // Only the migration depends on another load, so the other three needn't wait for it.
    await Promise.all([customer.fetch(), loadAccounts(), bankAccounts.fetch(), fetchPayoutOptions()]);
  };
  return {
    refresh,
    refreshCustomer: customer.fetch,
    /** Whether somebody has answered since the page was opened, or since `forgetCustomer`. */
    isCustomerKnown: !!customer.data,
    forgetCustomer: customer.reset,
    customerError: customer.error,
    accountsError: accounts.error,
    bankAccountsError: bankAccounts.error,
    isEurVaMigrated: !!migration.data,
  };
}
