/** The one client of the bank ramp's service. Its replies come as they are: `requireData` reads them. */
import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { attachMrvHeaderInterceptor } from '@/services/http/makerHeaders';
import { lazy } from '@/utils/singleton';
import type {
  AddressType,
  ApiCurrencyOption,
  ApiCustomer,
  ApiCustomerAccount,
  ApiExternalAccount,
  ApiLiquidationAddress,
  ApiLiquidationAddressActivity,
  ApiOfframpCountry,
  ApiReply,
  ApiVirtualAccount,
  ApiVirtualAccountActivity,
  CreateExternalAccountBody,
  CreateLiquidationAddressBody,
  CreateVirtualAccountBody,
  UpdateVirtualAccountBody,
} from './apiRecords';

type Reply<T> = Promise<ApiReply<T>>;

const encoded = encodeURIComponent;
const bearing = (token: string) => ({ headers: { Authorization: `Bearer ${token}` } });

export class BridgeXyzApi {
  readonly #fetcher = new AxiosFetcher(Config.getBridgeXyzApiUrl(), {
    headers: { 'x-api-key': Config.getBridgeXyzApiKey() },
  });

  constructor() {
    attachMrvHeaderInterceptor(this.#fetcher.axiosInstance);
  }

  verifyEmail = (body: { email: string }): Reply<{ email: string; expires_in_minutes: number }> =>
    this.#fetcher.post('/email/verify', body);

  /** The token that it answers is good for one request, of a customer or of another address for an account. */
  confirmEmail = (body: { email: string; otp: string }): Reply<{ email: string; token?: string }> =>
    this.#fetcher.post('/email/confirm', body);

  onboardCustomer = (
    body: { email: string; full_name: string },
    token: string,
  ): Reply<{ account: ApiCustomerAccount }> => this.#fetcher.post('/customers', body, bearing(token));

  getCustomer = (customerId: string): Reply<{ customer: ApiCustomer }> =>
    this.#fetcher.get(`/customers/${customerId}`);

  createVirtualAccount = (body: CreateVirtualAccountBody, customerId: string): Reply<unknown> =>
    this.#fetcher.post(`/customers/${encoded(customerId)}/virtual-accounts`, body);

  updateVirtualAccount = (
    body: UpdateVirtualAccountBody,
    customerId: string,
    virtualAccountId: string,
    token: string,
  ): Reply<unknown> =>
    this.#fetcher.put(
      `/customers/${encoded(customerId)}/virtual-accounts/${encoded(virtualAccountId)}`,
      body,
      bearing(token),
    );

  getVirtualAccounts = (customerId: string): Reply<{ virtual_accounts: { data?: ApiVirtualAccount[] } }> =>
    this.#fetcher.get(`/customers/${customerId}/virtual-accounts`);

  getBridgeOptions = (): Reply<{
    options: { payment_rail_currencies: Record<string, Record<string, ApiCurrencyOption[]>> };
  }> => this.#fetcher.get('/customers/options');

  getCustomerVirtualAccountActivities = (
    customerId: string,
    signal?: AbortSignal,
  ): Reply<{ data: ApiVirtualAccountActivity[] }> =>
    this.#fetcher.get(`/customers/${customerId}/virtual-accounts/history`, undefined, { signal });

  getOfframpCountries = (): Reply<{ countries: { data: ApiOfframpCountry[] } }> =>
    this.#fetcher.get('/offramp/countries');

  getOfframpOptions = (): Reply<{ options: Record<string, ApiCurrencyOption[]> }> =>
    this.#fetcher.get('/offramp/options');

  createOfframpExternalAccount = (
    body: CreateExternalAccountBody,
    customerId: string,
  ): Reply<{ external_account: ApiExternalAccount }> =>
    this.#fetcher.post(`/offramp/customers/${encoded(customerId)}/external-accounts`, body);

  getOfframpExternalAccounts = (
    customerId: string,
  ): Reply<{ external_accounts: { data: ApiExternalAccount[] } }> =>
    this.#fetcher.get(`/offramp/customers/${encoded(customerId)}/external-accounts`);

  createOfframpLiquidationAddresses = (
    body: CreateLiquidationAddressBody,
    customerId: string,
  ): Reply<{ liquidation_address: ApiLiquidationAddress }> =>
    this.#fetcher.post(`/offramp/customers/${encoded(customerId)}/liquidation-addresses`, body);

  getLiquidationAddressActivity = (
    customerId: string,
    signal?: AbortSignal,
  ): Reply<{ activity: ApiLiquidationAddressActivity[] }> =>
    this.#fetcher.get(`/offramp/customers/${encoded(customerId)}/liquidation-addresses/activity`, undefined, {
      signal,
    });
}

export const getBridgeXyzApi = lazy(() => new BridgeXyzApi());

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
