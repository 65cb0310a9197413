/** The client of the bank ramp's service. `requireData` unpacks its responses. */
import * as v from 'valibot';
import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { attachMrvHeaderInterceptor } from '@/services/http/makerHeaders';
import {
  filledListOf,
  listOf,
  maybe,
  orNothing,
  placesOf,
  type Read,
  readAnswer,
  recordOf,
} from '@/utils/schema';
import { lazy } from '@/utils/singleton';
import { BridgeXyzVirtualAccountActivityMapper } from './activities';
import {
  type AddressType,
  type ApiReply,
  apiCurrencyOption,
  apiCustomer,
  apiCustomerAccount,
  apiExternalAccount,
  apiLiquidationAddress,
  apiLiquidationAddressActivity,
  apiOfframpCountry,
  apiReply,
  apiVirtualAccount,
  apiVirtualAccountActivity,
  type CreateExternalAccountBody,
  type CreateLiquidationAddressBody,
  type CreateVirtualAccountBody,
  type UpdateVirtualAccountBody,
} from './apiRecords';

/**
 * Keeps an ID within one segment of the path, even if it contains a slash or a question mark.
 */
const encoded = encodeURIComponent;
/**
 * Carries the token from confirmEmail, in addition to the API key that the fetcher sends.
 */
const bearing = (token: string) => ({ headers: { Authorization: `Bearer ${token}` } });

/**
 * Used for both directions, although the lists are nested differently: getBridgeOptions has them
 * by currency and chain, getOfframpOptions by currency alone.
 */
const options = listOf('coins of the bank service', apiCurrencyOption);

/** The same list has other events of an account, such as its closing. They have no amount, and aren't shown. */
const deposits = v.pipe(
  v.array(v.unknown()),
  v.transform(events =>
    events.filter(event => {
      // An event without a readable type isn't dropped here. It goes on to the list's own schema,
      // so malformed data isn't mistaken for an event that is merely not shown.
      const { success, output } = v.safeParse(v.object({ type: v.string() }), event);
      return (
        !success || BridgeXyzVirtualAccountActivityMapper.isValidBridgeVirtualAccountActivity(output.type)
      );
    }),
  ),
  filledListOf('deposits', apiVirtualAccountActivity),
);

/**
 * Each method sends one request and passes the promise to read, which checks the answer against
 * the expected form. A method can therefore resolve with a refusal that has no data, and callers
 * have to handle that besides a rejected promise. The methods are arrow functions, so they can be
 * handed on without losing their instance.
 */
export class BridgeXyzApi {
  readonly #fetcher = new AxiosFetcher(Config.getBridgeXyzApiUrl(), {
    headers: { 'x-api-key': Config.getBridgeXyzApiKey() },
  });

  constructor() {
    // Attached to the instance and not to single requests, so it covers all calls made through
    // this fetcher.
    attachMrvHeaderInterceptor(this.#fetcher.axiosInstance);
  }

  /**
   * The data of this reply isn't used, so any form of it is accepted.
   */
  verifyEmail = (body: { email: string }) => read(v.unknown(), this.#fetcher.post('/email/verify', body));

  /** The returned token is valid for one request: creating a customer, or changing an account's address. */
  confirmEmail = (body: { email: string; otp: string }) =>
    read(v.object({ token: maybe(v.string()) }), this.#fetcher.post('/email/confirm', body));

  /**
   * The token has to come from confirming an e-mail code, and a successful call uses it up.
   */
  onboardCustomer = (body: { email: string; full_name: string }, token: string) =>
    read(v.object({ account: apiCustomerAccount }), this.#fetcher.post('/customers', body, bearing(token)));

  getCustomer = (customerId: string) =>
    read(v.object({ customer: apiCustomer }), this.#fetcher.get(`/customers/${customerId}`));

  createVirtualAccount = (body: CreateVirtualAccountBody, customerId: string) =>
    read(v.unknown(), this.#fetcher.post(`/customers/${encoded(customerId)}/virtual-accounts`, body));

  /**
   * Changes where the money of an existing account goes, which is why it takes a fresh token while
   * createVirtualAccount takes none. A second call with the same token is rejected with 401.
   */
  updateVirtualAccount = (
    body: UpdateVirtualAccountBody,
    customerId: string,
    virtualAccountId: string,
    token: string,
  ) => {
    const path = `/customers/${encoded(customerId)}/virtual-accounts/${encoded(virtualAccountId)}`;
    return read(v.unknown(), this.#fetcher.put(path, body, bearing(token)));
  };

  getVirtualAccounts = (customerId: string) =>
    read(
      v.object({
        virtual_accounts: v.object({ data: maybe(placesOf(apiVirtualAccount)) }),
      }),
      this.#fetcher.get(`/customers/${customerId}/virtual-accounts`),
    );

  getBridgeOptions = () =>
    read(
      v.object({
        options: v.object({
          payment_rail_currencies: recordOf('currencies', recordOf('chains of a currency', options)),
        }),
      }),
      this.#fetcher.get('/customers/options'),
    );

  /**
   * Aborting the signal cancels the request. The fetcher takes its options as the third argument,
   * hence the undefined before them.
   */
  getCustomerVirtualAccountActivities = (customerId: string, signal?: AbortSignal) =>
    read(
      v.object({ data: orNothing(deposits) }),
      this.#fetcher.get(`/customers/${customerId}/virtual-accounts/history`, undefined, { signal }),
    );

  getOfframpCountries = () =>
    read(
      v.object({ countries: v.object({ data: listOf('countries', apiOfframpCountry) }) }),
      this.#fetcher.get('/offramp/countries'),
    );

  getOfframpOptions = () =>
    read(v.object({ options: recordOf('currencies', options) }), this.#fetcher.get('/offramp/options'));

  createOfframpExternalAccount = (body: CreateExternalAccountBody, customerId: string) =>
    read(
      v.object({ external_account: apiExternalAccount }),
      this.#fetcher.post(`/offramp/customers/${encoded(customerId)}/external-accounts`, body),
    );

  getOfframpExternalAccounts = (customerId: string) =>
    read(
      v.object({ external_accounts: v.object({ data: filledListOf('bank accounts', apiExternalAccount) }) }),
      this.#fetcher.get(`/offramp/customers/${encoded(customerId)}/external-accounts`),
    );

  createOfframpLiquidationAddresses = (body: CreateLiquidationAddressBody, customerId: string) =>
    read(
      v.object({ liquidation_address: apiLiquidationAddress }),
      this.#fetcher.post(`/offramp/customers/${encoded(customerId)}/liquidation-addresses`, body),
    );

  getLiquidationAddressActivity = (customerId: string, signal?: AbortSignal) =>
    read(
      v.object({ activity: orNothing(filledListOf('payouts', apiLiquidationAddressActivity)) }),
      this.#fetcher.get(
        `/offramp/customers/${encoded(customerId)}/liquidation-addresses/activity`,
        undefined,
        { signal },
      ),
    );
}

/** The data of a refusal may have any form, so it isn't read. */
async function read<S extends v.GenericSchema>(data: S, asked: Promise<unknown>): Promise<ApiReply<Read<S>>> {
  // A failed request rejects here and leaves the function unread, so the steps below only see
  // answers that arrived.
  const answer = await asked;
  const refusal = v.safeParse(apiReply(v.unknown()), answer);
  // Without this step, a refusal with unexpected data would surface as a malformed answer, and its
  // actual reason would be lost.
  if (refusal.success && refusal.output.success === false) return { ...refusal.output, data: undefined };
  // Answers that don't even have the outer form of a reply come here as well, and are judged by
  // the full schema.
  return readAnswer(apiReply(data), answer, 'the bank service') as ApiReply<Read<S>>;
}

export const getBridgeXyzApi = lazy(() => new BridgeXyzApi());

/**
 * The body for creating an account is the one for updating it plus the source currency, so both
 * name a destination alike. 'USD', 'Tron' and 'USDT' are sent as 'usd', 'tron' and 'usdt', but the
 * address is left as given, because its case can matter. An account to be replaced is named only
 * if its ID is given; otherwise the key is absent from the body.
 */
export const BridgeXyzApiRequestMapper = {
  mapCreateVirtualAccountRequest: (
    sourceCurrency: string,
    chain: string,
    symbol: string,
    destinationAddress: string,
    addressType: AddressType,
    deactivatedVaId?: string,
  ): CreateVirtualAccountBody => ({
    source_currency: sourceCurrency.toLowerCase(),
    ...BridgeXyzApiRequestMapper.mapUpdateVirtualAccountRequest(
      chain,
      symbol,
      destinationAddress,
      addressType,
    ),
    ...(deactivatedVaId && { deactivated_va_id: deactivatedVaId }),
  }),

  mapUpdateVirtualAccountRequest: (
    chain: string,
    symbol: string,
    destinationAddress: string,
    addressType: AddressType,
  ): UpdateVirtualAccountBody => ({
    destination_payment_rail: chain.toLowerCase(),
    destination_currency: symbol.toLowerCase(),
    destination_address: destinationAddress,
    address_type: addressType,
  }),
};
