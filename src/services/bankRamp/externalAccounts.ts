/*
 * Translates the service's linked bank accounts and payout countries into the app's own records.
 * Accounts stay a list in the order received, while countries become a lookup by their alpha-3
 * code. Nothing is fetched or stored here; the loads do that with the results.
 */
import { ApiAccountStatus, type ApiExternalAccount, type ApiOfframpCountry } from './apiRecords';
import { BridgeUtils } from './bridgeUtils';

/** A bank account that coins are paid out to. */
export interface BridgeXyzExternalAccount {
  id: string;
  customerId: string;
  accountType: string;
  currency: string;
  accountOwnerName: string;
  /**
   * Set when the service sends this block, and independent of the IBAN block below; either can be
   * undefined.
   */
  account?: { last4: string; routingNumber: string; checkingOrSavings: ApiAccountStatus };
  iban?: { last4: string; country: string; bic: string };
  createdAt: string;
  updatedAt: string;
  active: boolean;
  bankName: string;
  accountOwnerType: string;
  firstName?: string;
  lastName?: string;
  businessName?: string;
  beneficiaryAddressValid?: boolean;
}

/** A country whose banks can be paid out to. */
export interface BridgeXyzCountry {
  /**
   * The service's name, except that the code recognised by isTWN is shown as "Taiwan".
   */
  name: string;
  /** A regular expression in the provider's notation; may be empty. */
  postalCodeFormat: string;
  subdivisions: { name: string; code: string }[];
  /**
   * The same value as the country's key in the map.
   */
  alpha3Code: string;
}

/**
 * Nulls in the optional fields become undefined, so readers have one kind of absence to test for.
 * An empty string is kept, because ?? replaces null and undefined only.
 */
export function mapExternalAccountsFromApi(accounts: ApiExternalAccount[]): BridgeXyzExternalAccount[] {
  return accounts.map(({ account, iban, ...rest }) => ({
    id: rest.id,
    customerId: rest.customer_id,
    accountType: rest.account_type,
    currency: rest.currency,
    accountOwnerName: rest.account_owner_name,
    account: account
      ? {
          last4: account.last_4,
          routingNumber: account.routing_number,
          checkingOrSavings: ApiAccountStatus.Checking,
        }
      : undefined,
    iban: iban ? { last4: iban.last_4, country: iban.country, bic: iban.bic } : undefined,
    createdAt: rest.created_at,
    updatedAt: rest.updated_at,
    active: rest.active,
    bankName: rest.bank_name,
    accountOwnerType: rest.account_owner_type,
    firstName: rest.first_name ?? undefined,
    lastName: rest.last_name ?? undefined,
    businessName: rest.business_name ?? undefined,
    beneficiaryAddressValid: rest.beneficiary_address_valid ?? undefined,
  }));
}

/** By alpha-3 code. */
export const mapCountriesFromApi = (countries: ApiOfframpCountry[]): Record<string, BridgeXyzCountry> =>
  Object.fromEntries(
    countries.map(({ name, alpha3, postal_code_format, subdivisions }) => [
      alpha3,
      {
        name: BridgeUtils.isTWN(alpha3) ? 'Taiwan' : name,
        postalCodeFormat: postal_code_format,
        subdivisions,
        alpha3Code: alpha3,
      },
    ]),
  );
