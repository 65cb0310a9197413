/**
 * Loads the customer's lists into the store. Screens read them there; the result of a load only says whether it worked.
 */
import {
  bridgeXyzActions,
  selectCurrenciesMap,
  selectCustomerId,
  useCountriesMap,
  useExternalAccounts,
  useOfframpCurrenciesMap,
  useVirtualAccounts,
} from '@/state/bridgeXyz';
import { getStore } from '@/state/store';
import { useTask } from '@/utils/hooks/useTask';
import type { ApiVirtualAccount } from './apiRecords';
import { requireData, requireSuccess, ServiceReplyError } from './apiReplies';
import { getBridgeXyzApi } from './bridgeXyzApi';
import { BridgeXyzOptionsMapper } from './currencyOptions';
import { mapCountriesFromApi, mapExternalAccountsFromApi } from './externalAccounts';
import { BridgeXyzVirtualAccountMapper } from './virtualAccounts';

/** Responses for a customer who has signed out are dropped. */
export const isStillCustomer = (customerId: string): boolean =>
  selectCustomerId(getStore().getState()) === customerId;

/**
 * A null entry stands for an account that couldn't be read. The type guard lets filter() narrow
 * the list for the mapper.
 */
const isReadable = (account: ApiVirtualAccount | null): account is ApiVirtualAccount => account !== null;

/**
 * Takes the load's name first and returns the handler for useTask. The error itself is passed on
 * unchanged.
 */
const logged = (name: string) => (error: Error) => {
  console.log(`${name}: error: ${error.name} ${error.message}`);
  return error;
};

/** Also loaded before somebody becomes a customer, to show the coins and their fees. */
export async function loadCurrencies(): Promise<void> {
  // The reply is checked before the dispatch, so a failed one leaves the stored options as they
  // were.
  const { options } = requireData('loadCurrencies', await getBridgeXyzApi().getBridgeOptions());
  getStore().dispatch(
    bridgeXyzActions.currenciesMapChanged(
      BridgeXyzOptionsMapper.fromApiResult(options.payment_rail_currencies),
    ),
  );
}

/** Resolves to true once both lists are loaded. If the options fail to load, the stored ones are used. */
export function useGetVirtualAccountsWithOptionsUseCase(customerId: string | undefined) {
  const name = 'useGetVirtualAccountsWithOptionsUseCase';
  const { loading, error, fetch } = useTask(
    () => {
      // Without a customer no request is sent, and the task gets undefined instead of a promise.
      if (!customerId) return undefined;
      return (async () => {
        // Both requests run side by side, and allSettled waits for both without rejecting. Only
        // the accounts' outcome is looked at, so a failure of the options doesn't fail this load.
        const [accounts] = await Promise.allSettled([
          getBridgeXyzApi().getVirtualAccounts(customerId),
          loadCurrencies(),
        ]);
        // allSettled has swallowed the rejection, so it is thrown again here to reach the task's
        // error.
        if (accounts.status === 'rejected') throw accounts.reason;
        const { data } = requireSuccess(name, accounts.value);
        // After the wait somebody else may be signed in, or nobody. The load then ends normally
        // and leaves the stored accounts alone.
        if (!data || !isStillCustomer(customerId)) return true;
        const { dispatch, getState } = getStore();
        const list = data.virtual_accounts.data ?? [];
        // Read after both requests have settled, so it holds the new options if they arrived and
        // the earlier ones if not. Reading it before the wait would map accounts with outdated
        // options.
        const known = selectCurrenciesMap(getState());
        // This has to come before the check below. With one unreadable and one good account, the
        // good one is stored first and then the error is raised; the other way round, neither
        // would show.
        dispatch(
          bridgeXyzActions.virtualAccountsChanged(
            BridgeXyzVirtualAccountMapper.mapVirtualAccounts(list.filter(isReadable), known),
          ),
        );
        // Whoever finds their account missing would open another one.
        if (!list.every(isReadable)) throw new ServiceReplyError(`${name}: an account can't be read`);
        return true;
      })();
    },
    { toError: logged(name) },
  );
  return { loading, error, fetch };
}

/**
 * Takes the customer from the store at the time of the fetch, and uses the options already stored
 * instead of loading them.
 */
export function useGetVirtualAccountsUseCase() {
  const name = 'useGetVirtualAccountsUseCase';
  const data = useVirtualAccounts();
  const { loading, error, fetch } = useTask(
    () => {
      const { dispatch, getState } = getStore();
      const customerId = selectCustomerId(getState());
      if (!customerId) return undefined;
      return (async () => {
        const reply = requireSuccess(name, await getBridgeXyzApi().getVirtualAccounts(customerId));
        const accounts = BridgeXyzVirtualAccountMapper.mapVirtualAccounts(
          (reply.data?.virtual_accounts.data ?? []).filter(isReadable),
          selectCurrenciesMap(getState()),
        );
        // Guards the store only: the mapped accounts are returned to the task even if the customer
        // has changed meanwhile.
        if (isStillCustomer(customerId)) dispatch(bridgeXyzActions.virtualAccountsChanged(accounts));
        return accounts;
      })();
    },
    { toError: logged(name) },
  );
  return { data, loading, error, fetch };
}

export function useGetOfframpCurrencyOptionsUseCase() {
  const data = useOfframpCurrenciesMap();
  const { loading, error, fetch, tryAgain } = useTask(async () => {
    const name = 'useGetOfframpCurrencyOptionsUseCase';
    const { options } = requireData(name, await getBridgeXyzApi().getOfframpOptions());
    const currencies = BridgeXyzOptionsMapper.fromOfframpApiResult(options);
    // Counts the coins of all currencies together. { usd: [], eur: [] } flattens to 0 and throws,
    // so the stored options aren't replaced by empty ones; a single coin under either currency is
    // enough to pass.
    if (!Object.values(currencies).flat().length) throw new ServiceReplyError(`${name}: no known coin`);
    getStore().dispatch(bridgeXyzActions.offrampCurrenciesMapChanged(currencies));
    return currencies;
  });
  return { data, loading, error, fetch, tryAgain };
}

/**
 * The list comes from the store and can be there before this hook has loaded anything.
 */
export function useGetExternalAccountsUseCase(customerId: string | undefined) {
  const data = useExternalAccounts();
  const {
    data: loaded,
    loading,
    error,
    fetch,
  } = useTask(() => {
    if (!customerId) return undefined;
    return (async () => {
      const reply = await getBridgeXyzApi().getOfframpExternalAccounts(customerId);
      const { external_accounts } = requireData('useGetExternalAccountsUseCase', reply);
      const accounts = mapExternalAccountsFromApi(external_accounts.data);
      // A late reply must not put one customer's bank accounts into the next one's session.
      if (isStillCustomer(customerId)) {
        getStore().dispatch(bridgeXyzActions.externalAccountsChanged(accounts));
      }
      return accounts;
    })();
  });
  // An empty array is truthy, so isLoaded is also true for a customer without bank accounts. That
  // tells "none" from "not loaded yet", which the list alone can't.
  return { data, isLoaded: !!loaded, loading, error, fetch };
}

/**
 * The request takes no customer ID, so the reply is stored without checking who is signed in.
 */
export function useGetOfframpCountriesUseCase() {
  const data = useCountriesMap();
  const { loading, error, fetch, tryAgain } = useTask(
    async () => {
      const reply = await getBridgeXyzApi().getOfframpCountries();
      const { countries } = requireData('useGetOfframpCountriesUseCase', reply);
      const map = mapCountriesFromApi(countries.data);
      getStore().dispatch(bridgeXyzActions.countriesMapChanged(map));
      return map;
    },
    { toError: logged('useGetOfframpCountriesUseCase') },
  );
  return { data, loading, error, fetch, tryAgain };
}
