/** The form for a bank account in the United States. */
import {
  ApiAccountType,
  ApiRailCurrency,
  BridgeApiError,
  type CreateExternalAccountBody,
} from './apiRecords';
import { BridgeXyzErrorMapper, errorToLog, requireData } from './apiReplies';
import { getBridgeXyzApi } from './bridgeXyzApi';
import type { BridgeXyzCountry, BridgeXyzExternalAccount } from './externalAccounts';
import { InputValidator } from './inputValidator';

export type BankAccountField =
  | 'bankName'
  | 'accountOwnerName'
  | 'accountNumber'
  | 'routingNumber'
  | 'addressLine1'
  | 'addressLine2'
  | 'city'
  | 'postalCode';

/**
 * Holds the text as it was typed. The checks and the request trim it, so spaces may stay here
 * while someone is typing.
 */
export interface BankAccountForm extends Record<BankAccountField, string> {
  country?: BridgeXyzCountry;
  /** The code of the state or province; empty if the country has none. */
  state: string;
}

/**
 * It has no country, so isFormValid refuses it until one is chosen, whatever the text fields hold.
 */
export const EMPTY_FORM: BankAccountForm = {
  bankName: '',
  accountOwnerName: '',
  accountNumber: '',
  routingNumber: '',
  addressLine1: '',
  addressLine2: '',
  city: '',
  postalCode: '',
  state: '',
};

/** Why a field is invalid. */
export type FieldFault =
  | { kind: 'minCharacters'; minCharacters: number }
  | { kind: 'maxCharacters'; maxCharacters: number }
  | { kind: 'specificDigits'; digits: number }
  | { kind: 'mustBeNumeric' }
  | { kind: 'onlyASCII' }
  | { kind: 'postalCode'; country: string };

/**
 * Gets the value already trimmed and never empty, because findFieldFault returns before the rules
 * otherwise. The whole form comes along since the postal code depends on the country.
 */
type Rule = (value: string, form: BankAccountForm) => FieldFault | undefined;

const atLeast =
  (minCharacters: number): Rule =>
  value =>
    InputValidator.validateMinLength(minCharacters, value)
      ? undefined
      : { kind: 'minCharacters', minCharacters };
const atMost =
  (maxCharacters: number): Rule =>
  value =>
    InputValidator.validateMaxLength(maxCharacters, value)
      ? undefined
      : { kind: 'maxCharacters', maxCharacters };
const numeric: Rule = value =>
  InputValidator.validateNumeric(value) ? undefined : { kind: 'mustBeNumeric' };

const postalCode: Rule = (value, { country }) => {
  const pattern = InputValidator.normalizePostalCodeFormat(country?.postalCodeFormat ?? '');
  // Without a pattern there is nothing to compare with, so any postal code passes.
  if (!pattern) return undefined;
  try {
    return new RegExp(pattern).test(value.trim())
      ? undefined
      : { kind: 'postalCode', country: country?.name ?? '' };
  } catch (error) {
    // If the service sends an invalid pattern, every postal code is accepted.
    console.log('postalCode validation error: ', error);
    return undefined;
  }
};

/** The first broken rule is shown. */
const RULES: Record<BankAccountField, readonly Rule[]> = {
  bankName: [atLeast(1), atMost(256)],
  accountOwnerName: [
    atLeast(3),
    atMost(35),
    value => (InputValidator.validateACHAccountOwnerName(value) ? undefined : { kind: 'onlyASCII' }),
  ],
  accountNumber: [numeric, atLeast(4)],
  routingNumber: [
    numeric,
    value => (InputValidator.validateLength(9, value) ? undefined : { kind: 'specificDigits', digits: 9 }),
  ],
  addressLine1: [atLeast(4), atMost(35)],
  addressLine2: [atMost(35)],
  city: [atLeast(1)],
  postalCode: [postalCode],
};

/**
 * Taken from RULES, whose type demands an entry for each field. A field added to BankAccountField
 * is thus checked by isFormValid, and is required unless it is excepted there.
 */
const FIELDS = Object.keys(RULES) as BankAccountField[];

/** An empty field shows no error yet. */
export function findFieldFault(form: BankAccountForm, field: BankAccountField): FieldFault | undefined {
  const value = form[field].trim();
  if (!value) return undefined;
  // The order of the rules decides the message. A routing number of '12345678a' has nine
  // characters but is reported as mustBeNumeric, while '12345678' passes that rule and then fails
  // with specificDigits.
  for (const rule of RULES[field]) {
    const fault = rule(value, form);
    if (fault) return fault;
  }
  return undefined;
}

/**
 * Adds what findFieldFault leaves out: a country must be chosen and the required fields must be
 * filled. The second address line may stay blank, but if filled it is still held to its 35
 * characters.
 */
export const isFormValid = (form: BankAccountForm): boolean =>
  !!form.country &&
  FIELDS.every(field => (field === 'addressLine2' || form[field].trim()) && !findFieldFault(form, field));

/** Whether an account of the service is the one from the form. The service only returns the end of its number. */
export const isAccountOf = (
  { accountNumber, routingNumber }: BankAccountForm,
  { account }: BridgeXyzExternalAccount,
): boolean =>
  account?.routingNumber === routingNumber.trim() && account.last4 === accountNumber.trim().slice(-4);

/** Why the service refused the account. */
export class BeneficiaryAddressInvalidError extends Error {
  /**
   * Set as a field because a subclass of Error otherwise inherits the name 'Error'.
   */
  override readonly name = 'BeneficiaryAddressInvalidError';
}
export class DuplicateExternalAccountError extends Error {
  override readonly name = 'DuplicateExternalAccountError';
}
export class InvalidParametersError extends Error {
  override readonly name = 'InvalidParametersError';
}

/**
 * The spread comes first, so the fromError below wins over a member of the same name in the
 * general mapper, while the other members stay available.
 */
export const ExternalAccountErrorMapper = {
  ...BridgeXyzErrorMapper,

  fromError(error: Error): Error {
    const message = BridgeXyzErrorMapper.getErrorMessage(error) ?? error.message;
    switch (BridgeXyzErrorMapper.getErrorCode(error)) {
      case BridgeApiError.BENEFICIARY_ADDRESS_INVALID:
        return new BeneficiaryAddressInvalidError(message);
      case BridgeApiError.DUPLICATE_EXTERNAL_ACCOUNT:
        return new DuplicateExternalAccountError(message);
      case BridgeApiError.INVALID_PARAMETERS: {
        // The source's key maps field names to reasons. With the message 'No' and { city: 'is
        // missing' }, the result is 'No', a blank line, then 'city:  is missing'. A refusal
        // without a source gives the plain message.
        const lines = Object.entries(BridgeXyzErrorMapper.getSource(error)?.key ?? {});
        const list = lines.map(([name, why]) => `${name}:  ${why}`).join('\n');
        return new InvalidParametersError(list ? `${message}\n\n${list}` : message);
      }
      default:
        // Other errors are returned as the same object, so a FetcherError keeps its HTTP code and
        // body for the caller.
        return error;
    }
  },
};

/**
 * Checks nothing itself, so isFormValid should have accepted the form before. The state and the
 * country go out as codes, not as the names people see.
 */
export function mapCreateExternalAccountRequest(form: BankAccountForm): CreateExternalAccountBody {
  const text = (field: BankAccountField) => form[field].trim();
  return {
    currency: ApiRailCurrency.USD,
    bank_name: text('bankName'),
    account_owner_name: text('accountOwnerName'),
    account_type: ApiAccountType.US,
    address: {
      street_line_1: text('addressLine1'),
      street_line_2: text('addressLine2'),
      city: text('city'),
      state: form.state,
      postal_code: text('postalCode'),
      country: form.country?.alpha3Code ?? '',
    },
    account: { account_number: text('accountNumber'), routing_number: text('routingNumber') },
  };
}

/** Returns the ID of the new account. */
export async function createExternalAccount(customerId: string, form: BankAccountForm): Promise<string> {
  const name = 'useCreateExternalAccountUseCase';
  try {
    const body = mapCreateExternalAccountRequest(form);
    const reply = await getBridgeXyzApi().createOfframpExternalAccount(body, customerId);
    // Stays inside the try, so that a reply without data is logged and mapped in the same way as a
    // failed request.
    return requireData(name, reply).external_account.id;
  } catch (error) {
    // The body holds the account number, so the error is logged through errorToLog, which leaves
    // out what was sent, and not as a whole.
    console.error(`${name}.createExternalAccount >>> error: ${errorToLog(error)}`);
    throw ExternalAccountErrorMapper.fromError(error as Error);
  }
}
