/** The requests and responses of the bank ramp's service. */

import * as v from 'valibot';
import { foreignText } from '@/utils/foreignText';
import { amount, id, listOf, maybe, message, name, type Read, webLink } from '@/utils/schema';

/** Some decimals are sent as numbers, some as texts. */
export type ApiDecimal = string | number;

/** The envelope of each response. */
export const apiReply = <S extends v.GenericSchema>(data: S) =>
  v.object({
    success: maybe(v.boolean()),
    data: v.nullish(data),
    error: maybe(v.object({ code: maybe(v.string()), message: maybe(message(1000)) })),
  });

/**
 * The shape that `apiReply` describes, for code that is generic in the data. `data` can be null or
 * absent even when the call succeeded, which is why `requireData` tests for it; a missing
 * `success` isn't taken as a refusal, only an explicit false is.
 */
export interface ApiReply<T> {
  success?: boolean;
  data?: T | null;
  error?: { code?: string; message?: string };
}

/**
 * The body of a refused request, read through `BridgeXyzErrorMapper`. It gets its type by a cast
 * and not by a schema, so every level is optional and must be read with that in mind.
 */
export interface ApiErrorBody {
  error?: { code?: string; message?: string; source?: { key?: Record<string, string> } };
}

/**
 * Compared with the code exactly as the service sends it, so the case of the values matters:
 * `duplicate_external_account` and `invalid_parameters` are in lower case, the others in capitals.
 * Renaming a member is harmless, changing its value is not.
 */
export enum BridgeApiError {
  VALIDATION_ERROR = 'VALIDATION_ERROR',
  CUSTOMER_NOT_FOUND = 'CUSTOMER_NOT_FOUND',
  VIRTUAL_ACCOUNT_NOT_FOUND = 'VIRTUAL_ACCOUNT_NOT_FOUND',
  BRIDGE_API_ERROR = 'BRIDGE_API_ERROR',
  INTERNAL_SERVER_ERROR = 'INTERNAL_SERVER_ERROR',
  EMAIL_NOT_VERIFIED = 'EMAIL_NOT_VERIFIED',
  MISSING_EMAIL = 'MISSING_EMAIL',
  OTP_COOLDOWN = 'OTP_COOLDOWN',
  EMAIL_VERIFICATION_ERROR = 'EMAIL_VERIFICATION_ERROR',
  MISSING_EMAIL_OR_OTP = 'MISSING_EMAIL_OR_OTP',
  OTP_CONFIRMATION_ERROR = 'OTP_CONFIRMATION_ERROR',
  OTP_NOT_FOUND = 'OTP_NOT_FOUND',
  OTP_INVALID = 'OTP_INVALID',
  OTP_MAX_ATTEMPTS_EXCEEDED = 'OTP_MAX_ATTEMPTS_EXCEEDED',
  BENEFICIARY_ADDRESS_INVALID = 'BENEFICIARY_ADDRESS_INVALID',
  DUPLICATE_EXTERNAL_ACCOUNT = 'duplicate_external_account',
  INVALID_PARAMETERS = 'invalid_parameters',
  SERVICE_TERMINATED = 'SERVICE_TERMINATED',
}

/**
 * The values are in lower case. A comparison with a currency code from elsewhere has to ignore
 * case, as `isSameText` is used for in the deposit mapping.
 */
export enum ApiRailCurrency {
  USD = 'usd',
  EUR = 'eur',
}

/**
 * `apiVirtualAccount` reads the status as free text, so a value outside these two can occur and
 * needs a branch of its own.
 */
export enum ApiVirtualAccountStatus {
  Activated = 'activated',
  Deactivated = 'deactivated',
}

/** How money from a bank reaches a virtual account. */
export enum SourcePaymentRail {
  ACH_PAYMENT = 'ach_push',
  WIRE_TRANSFER = 'wire',
  SEPA_PAYMENT = 'sepa',
  SPEI_PAYMENT = 'spei',
}

/** Who holds the address's key: the phone or a card. */
export enum AddressType {
  HOT = 'hot',
  COLD = 'cold',
}

export enum OnboardApiTosStatus {
  Pending = 'pending',
  Approved = 'approved',
}

export enum ApiAccountType {
  US = 'us',
  IBAN = 'iban',
}

export enum ApiAccountOwnerType {
  Individual = 'individual',
  Business = 'business',
}

/**
 * The values tell kinds of bank account apart, not the states of one.
 */
export enum ApiAccountStatus {
  Checking = 'checking',
  Savings = 'savings',
}

/** People and accounts are identified by it, so it must not be missing. */
const required = v.pipe(v.string(), v.maxLength(2000));
/**
 * Free text that may be absent, passed through `foreignText` with a limit of 300. Bank details
 * don't use it, because they must stay as they came.
 */
const line = maybe(
  v.pipe(
    v.string(),
    v.transform(value => foreignText(value, 300)),
  ),
);
/** Bank details, as they came: people copy them into a transfer. The screen makes hidden characters visible. */
const bankDetail = maybe(v.pipe(v.string(), v.maxLength(2000)));
/** A problem with the papers. Some come as an object, for example `{id_front_photo: "id_expired"}`. */
const issue = v.union([
  v.string(),
  v.pipe(
    v.record(v.string(), v.string()),
    v.transform(problems => Object.values(problems).join(', ')),
    v.nonEmpty(),
  ),
]);
/**
 * For fields that aren't worth losing a record over: a missing value or one of another type
 * becomes an empty text instead of failing the whole object. Code that reads such a field must
 * therefore expect it to be empty.
 */
const text = v.fallback(v.string(), '');

/**
 * Both statuses must be present as texts, but their values aren't checked against an enum, so a
 * status that is new to the app still passes.
 */
export const apiCustomerAccount = v.object({
  customer_id: id,
  email: required,
  kyc_link: webLink,
  tos_link: webLink,
  kyc_status: v.string(),
  tos_status: v.string(),
});
export type ApiCustomerAccount = Read<typeof apiCustomerAccount>;

/**
 * Strict in itself, but `apiCustomer` wraps the list in a fallback: if the list can't be read, the
 * customer is kept with no endorsements.
 */
const apiEndorsement = v.object({
  name: v.string(),
  requirements: v.object({ issues: listOf('issues of an endorsement', issue) }),
});
export type ApiEndorsement = Read<typeof apiEndorsement>;

/**
 * `status` and `has_accepted_terms_of_service` have no fallback, so a customer without them is
 * rejected as a whole. A missing acceptance is thus never mistaken for a refusal, nor for consent.
 */
export const apiCustomer = v.object({
  status: v.string(),
  has_accepted_terms_of_service: v.boolean(),
  rejection_reasons: maybe(listOf('reasons of a refusal', v.object({ reason: message(1000) }))),
  requirements_due: maybe(listOf('papers that are due', issue)),
  endorsements: v.fallback(listOf('endorsements', apiEndorsement), []),
});
export type ApiCustomer = Read<typeof apiCustomer>;

/**
 * The bank details are each optional, since an account has those of its own banking system: a
 * routing and account number, say, or an IBAN and BIC. A reader must check for the ones it needs.
 * An unreadable `status` becomes empty and so equals neither member of `ApiVirtualAccountStatus`.
 */
export const apiVirtualAccount = v.object({
  id,
  status: text,
  customer_id: text,
  created_at: text,
  developer_fee_percent: maybe(amount),
  source_deposit_instructions: v.object({
    currency: v.fallback(name, ''),
    bank_name: bankDetail,
    bank_address: bankDetail,
    payment_rail: line,
    payment_rails: maybe(listOf('ways to pay in', v.string())),
    bank_routing_number: bankDetail,
    bank_account_number: bankDetail,
    bank_beneficiary_name: bankDetail,
    bank_beneficiary_address: bankDetail,
    iban: bankDetail,
    bic: bankDetail,
    account_holder_name: bankDetail,
  }),
  /** Where the money goes. An account without it is useless. */
  destination: v.object({ currency: required, payment_rail: required, address: required }),
});
export type ApiVirtualAccount = Read<typeof apiVirtualAccount>;

/**
 * The fee must be readable for both kinds of address. The computed keys tie the schema to
 * `AddressType`, so its values are also the field names `hot` and `cold` in the response. The
 * other fee may be absent.
 */
export const apiCurrencyOption = v.object({
  currency: name,
  contract_address: maybe(v.string()),
  /** Without the minimum, people would pay in too little. */
  minimum_transaction_amount: v.object({ value: amount }),
  fee_percent_by_address_type: v.object({ [AddressType.HOT]: amount, [AddressType.COLD]: amount }),
  developer_fee_percent: maybe(amount),
  /** Only for payouts: the chain that the coins come from. */
  source_rail: maybe(v.string()),
});
export type ApiCurrencyOption = Read<typeof apiCurrencyOption>;

/**
 * `account` and `iban` are both optional and nothing here demands that one is present or fits
 * `account_type`. An unreadable `active` counts as false. A missing `beneficiary_address_valid`
 * isn't filled in as false, so unknown and invalid stay distinct.
 */
export const apiExternalAccount = v.object({
  id,
  customer_id: text,
  account_type: text,
  currency: text,
  account_owner_name: v.fallback(name, ''),
  bank_name: v.fallback(name, ''),
  account_owner_type: text,
  created_at: text,
  updated_at: text,
  active: v.fallback(v.boolean(), false),
  account: maybe(v.object({ last_4: name, routing_number: name })),
  iban: maybe(v.object({ last_4: name, country: name, bic: name })),
  first_name: line,
  last_name: line,
  business_name: line,
  beneficiary_address_valid: maybe(v.boolean()),
});
export type ApiExternalAccount = Read<typeof apiExternalAccount>;

/** People send coins to it. The fields that are compared with the request must be readable. */
export const apiLiquidationAddress = v.object({
  id: text,
  customer_id: text,
  external_account_id: id,
  address: required,
  destination_payment_rail: required,
  destination_currency: required,
  return_address: v.nullish(v.string()),
  state: v.string(),
  created_at: text,
  updated_at: text,
  destination_wire_message: v.nullish(v.string()),
  destination_sepa_reference: v.nullish(v.string()),
  destination_ach_reference: v.nullish(v.string()),
  destination_blockchain_memo: v.nullish(v.string()),
});
/**
 * The fields declared nullish can hold null as well as be missing, so test them for both. `id` can
 * be empty, whereas `external_account_id`, `address` and the destination fields make the record
 * fail when they are absent.
 */
export type ApiLiquidationAddress = Read<typeof apiLiquidationAddress>;

/**
 * Hashes and times are optional. `state` accepts any text here; `DisplayActivityValidator` later
 * drops the states that the app doesn't know. The names reach the rest of the app through
 * `renameFields`, so a field added here appears there in camelCase, for example `gas_fee` as
 * `gasFee`.
 */
export const apiLiquidationAddressActivity = v.object({
  created_at: line,
  updated_at: line,
  deposit_tx_hash: line,
  from_address: line,
  source_payment_rail: line,
  destination_tx_hash: line,
  refund_tx_hash: line,
  id,
  amount,
  customer_id: maybe(id),
  liquidation_address_id: maybe(id),
  currency: name,
  state: v.string(),
  destination: maybe(
    v.object({
      payment_rail: v.string(),
      currency: line,
      to_address: line,
      blockchain_memo: line,
      external_account_id: line,
      wire_message: line,
      sepa_reference: line,
      spei_reference: line,
      reference: line,
      ach_reference: line,
      imad: line,
      trace_number: line,
      tracking_number: line,
      transaction_id: line,
      sending_institution_name: line,
      uetr: line,
    }),
  ),
  return_details: maybe(v.object({ reason: line, risk_rejection_reason: line })),
  receipt: maybe(
    v.object({
      destination_currency: maybe(name),
      initial_amount: maybe(amount),
      developer_fee: maybe(amount),
      subtotal_amount: maybe(amount),
      converted_amount: maybe(amount),
      exchange_rate: maybe(amount),
      outgoing_amount: maybe(amount),
      gas_fee: maybe(amount),
      url: maybe(webLink),
    }),
  ),
});
export type ApiLiquidationAddressActivity = Read<typeof apiLiquidationAddressActivity>;

/** One event of a virtual account. All events of one deposit share its ID. */
export const apiVirtualAccountActivity = v.object({
  id,
  type: v.string(),
  virtual_account_id: text,
  deposit_id: text,
  amount,
  currency: name,
  created_at: text,
  receipt: maybe(v.object({ initial_amount: maybe(amount), url: maybe(webLink) })),
  refund: maybe(v.object({ reason: line, refunded_at: line })),
});
/**
 * `deposit_id` falls back to an empty text, and the merge of deposits then uses `id` as the key.
 * That is why `id` is strict.
 */
export type ApiVirtualAccountActivity = Read<typeof apiVirtualAccountActivity>;

/**
 * `alpha3` must have exactly three characters: `USA` passes, `US` fails the country. Unreadable
 * subdivisions become an empty list, so the country itself can still be offered.
 */
export const apiOfframpCountry = v.object({
  name,
  alpha3: v.pipe(v.string(), v.length(3)),
  /** A regular expression, possibly empty. */
  postal_code_format: v.fallback(v.string(), ''),
  subdivisions: v.fallback(listOf('parts of a country', v.object({ name, code: v.string() })), []),
});
export type ApiOfframpCountry = Read<typeof apiOfframpCountry>;

/**
 * Takes over all fields of the update and adds the currency to be paid in, which an update has no
 * field for.
 */
export interface CreateVirtualAccountBody extends UpdateVirtualAccountBody {
  source_currency: string;
  /** The deactivated account that this one replaces. */
  deactivated_va_id?: string;
}

/**
 * No field is optional: a change of destination sends rail, currency, address and kind of address
 * together, so that they can't end up mismatched.
 */
export interface UpdateVirtualAccountBody {
  destination_payment_rail: string;
  destination_currency: string;
  destination_address: string;
  address_type: AddressType;
}

/**
 * Optional fields depend on the kind of account and owner, but the type doesn't enforce the
 * combinations; the caller has to fill in those that belong together.
 */
export interface CreateExternalAccountBody {
  currency: string;
  bank_name: string;
  account_owner_name: string;
  account_type: string;
  address: {
    street_line_1: string;
    street_line_2: string;
    city: string;
    state: string;
    postal_code: string;
    country: string;
  };
  /**
   * The full numbers travel in this direction. What `apiExternalAccount` reads back has just
   * `last_4` and the routing number.
   */
  account?: { account_number: string; routing_number: string };
  account_owner_type?: string;
  /**
   * A person has first and last name, a business has `business_name`, in line with
   * `ApiAccountOwnerType`.
   */
  first_name?: string;
  last_name?: string;
  business_name?: string;
}

/**
 * `currency` and `chain` describe the coins sent in, the destination fields the money paid out.
 * The reply's schema has the external account and both destination fields to compare with, but
 * neither `currency` nor `chain`.
 */
export interface CreateLiquidationAddressBody {
  currency: string;
  chain: string;
  external_account_id: string;
  destination_payment_rail: string;
  destination_currency: string;
  /**
   * Must be given here, although the reply may leave it null or out.
   */
  return_address: string;
}
