/** What the bank ramp's service takes and answers, as it goes over the wire. */

/** A decimal; some come as numbers, some as texts. */
export type ApiDecimal = string | number;

export interface ApiReply<T> {
  success: boolean;
  data?: T;
  error?: { code: string; message: string };
}

export interface ApiErrorBody {
  error?: { code?: string; message?: string; source?: { key?: Record<string, string> } };
}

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

export enum ApiRailCurrency {
  USD = 'usd',
  EUR = 'eur',
}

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

/** Whose key an address has: the phone's or a card's. */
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

export enum ApiAccountStatus {
  Checking = 'checking',
  Savings = 'savings',
}

export interface ApiCustomerAccount {
  customer_id: string;
  email: string;
  kyc_link: string;
  tos_link: string;
  kyc_status: string;
  tos_status: string;
}

export interface ApiEndorsement {
  name: string;
  requirements: { issues: string[] };
}

export interface ApiCustomer {
  status: string;
  has_accepted_terms_of_service: boolean;
  rejection_reasons?: { reason: string }[];
  requirements_due?: string[];
  endorsements: ApiEndorsement[];
}

export interface ApiDepositInstructions {
  currency: string;
  bank_name?: string;
  bank_address?: string;
  payment_rail?: string;
  payment_rails?: string[];
  bank_routing_number?: string;
  bank_account_number?: string;
  bank_beneficiary_name?: string;
  bank_beneficiary_address?: string;
  iban?: string;
  bic?: string;
  account_holder_name?: string;
}

export interface ApiVirtualAccount {
  id: string;
  status: string;
  customer_id: string;
  created_at: string;
  developer_fee_percent?: ApiDecimal | null;
  source_deposit_instructions: ApiDepositInstructions;
  destination: { currency: string; payment_rail: string; address: string };
}

export interface ApiCurrencyOption {
  currency: string;
  contract_address?: string | null;
  minimum_transaction_amount: { value: ApiDecimal };
  fee_percent_by_address_type: Record<AddressType, ApiDecimal>;
  developer_fee_percent: ApiDecimal;
  /** Of options to pay out: the chain that the coins come from. */
  source_rail?: string;
}

export interface ApiExternalAccount {
  id: string;
  customer_id: string;
  account_type: string;
  currency: string;
  account_owner_name: string;
  bank_name: string;
  account_owner_type: string;
  created_at: string;
  updated_at: string;
  active: boolean;
  account?: { last_4: string; routing_number: string } | null;
  iban?: { last_4: string; country: string; bic: string } | null;
  first_name: string | null;
  last_name: string | null;
  business_name: string | null;
  beneficiary_address_valid: boolean | null;
}

export interface ApiLiquidationAddress {
  id: string;
  customer_id: string;
  external_account_id: string;
  address: string;
  destination_payment_rail: string;
  destination_currency: string;
  return_address: string;
  state: string;
  created_at: string;
  updated_at: string;
  destination_wire_message: string | null;
  destination_sepa_reference: string | null;
  destination_ach_reference: string | null;
  destination_blockchain_memo: string | null;
}

type Nullable<T> = { [K in keyof T]?: T[K] | null };

export interface ApiLiquidationAddressActivity
  extends Nullable<{
    created_at: string;
    updated_at: string;
    deposit_tx_hash: string;
    from_address: string;
    source_payment_rail: string;
    destination_tx_hash: string;
    refund_tx_hash: string;
  }> {
  id: string;
  amount: ApiDecimal;
  customer_id: string;
  liquidation_address_id: string;
  currency: string;
  state: string;
  destination?: { payment_rail: string } & Nullable<{
    currency: string;
    to_address: string;
    blockchain_memo: string;
    external_account_id: string;
    wire_message: string;
    sepa_reference: string;
    spei_reference: string;
    reference: string;
    ach_reference: string;
    imad: string;
    trace_number: string;
    tracking_number: string;
    transaction_id: string;
    sending_institution_name: string;
    uetr: string;
  }>;
  return_details?: Nullable<{ reason: string; risk_rejection_reason: string }>;
  receipt?: {
    destination_currency: string;
    initial_amount: ApiDecimal;
    developer_fee: ApiDecimal;
    subtotal_amount: ApiDecimal;
    converted_amount: ApiDecimal;
    exchange_rate: ApiDecimal;
    outgoing_amount: ApiDecimal;
    gas_fee?: ApiDecimal | null;
    url?: string | null;
  };
}

/** One event of a virtual account. All that belong to one deposit share its ID. */
export interface ApiVirtualAccountActivity {
  id: string;
  type: string;
  virtual_account_id: string;
  deposit_id: string;
  amount: ApiDecimal;
  currency: string;
  created_at: string;
  receipt?: { initial_amount?: ApiDecimal; url?: string };
  refund?: { reason?: string; refunded_at?: string };
}

export interface ApiOfframpCountry {
  name: string;
  alpha3: string;
  /** A regular expression; may be empty. */
  postal_code_format: string;
  subdivisions: { name: string; code: string }[];
}

export interface CreateVirtualAccountBody extends UpdateVirtualAccountBody {
  source_currency: string;
  /** The deactivated account that the new one replaces. */
  deactivated_va_id?: string;
}

export interface UpdateVirtualAccountBody {
  destination_payment_rail: string;
  destination_currency: string;
  destination_address: string;
  address_type: AddressType;
}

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
  account?: { account_number: string; routing_number: string };
  account_owner_type?: string;
  first_name?: string;
  last_name?: string;
  business_name?: string;
}

export interface CreateLiquidationAddressBody {
  currency: string;
  chain: string;
  external_account_id: string;
  destination_payment_rail: string;
  destination_currency: string;
  return_address: string;
}
