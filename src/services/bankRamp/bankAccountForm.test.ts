/*
 * Checks the rules of the bank account form, the request built from it and the errors made from a
 * refusal. One valid form is the base, and the cases replace a single field in it, so a failure
 * points at that field. Nothing is sent: refusals are built by hand as fetcher errors.
 */
import { expect, test } from 'vitest';
import { FetcherError } from '@/services/http/axiosFetcher';
import {
  type BankAccountField,
  type BankAccountForm,
  EMPTY_FORM,
  ExternalAccountErrorMapper,
  findFieldFault,
  isFormValid,
  mapCreateExternalAccountRequest,
} from './bankAccountForm';

/**
 * In JavaScript, without the u flag, \A and \Z match the letters A and Z. The postal code cases
 * therefore pass only if the pattern is normalized before use.
 */
const country = {
  name: 'United States',
  alpha3Code: 'USA',
  postalCodeFormat: '\\A\\d{5}(-\\d{4})?\\Z',
  subdivisions: [{ name: 'District of Columbia (DC)', code: 'DC' }],
};

const form: BankAccountForm = {
  ...EMPTY_FORM,
  bankName: ' Hill Bank ',
  accountOwnerName: 'Ann Example',
  accountNumber: '123456789',
  routingNumber: '021000021',
  addressLine1: '1 Main Street',
  city: 'Washington',
  postalCode: '20001',
  state: 'DC',
  country,
};

test.each<[BankAccountField, string, string | undefined]>([
  ['routingNumber', '12345678', 'specificDigits'],
  ['routingNumber', '12345678a', 'mustBeNumeric'],
  ['accountNumber', '123', 'minCharacters'],
  ['accountNumber', '1234 567', 'mustBeNumeric'],
  ['accountOwnerName', 'Jo', 'minCharacters'],
  ['accountOwnerName', 'a'.repeat(36), 'maxCharacters'],
  ['accountOwnerName', 'Renée', 'onlyASCII'],
  ['postalCode', '2000', 'postalCode'],
  ['postalCode', ' 20001-1234 ', undefined],
  ['city', '   ', undefined],
])('%s %j: %s', (field, value, fault) => {
  const changed = { ...form, [field]: value };
  expect(findFieldFault(changed, field)?.kind).toBe(fault);
  // A blank city has no fault, yet the form stays invalid: required fields are enforced by
  // isFormValid alone.
  expect(isFormValid(changed)).toBe(!fault && !!value.trim());
});

test('a form is sent trimmed, with the codes of its country and state', () => {
  expect(isFormValid(form)).toBe(true);
  expect(mapCreateExternalAccountRequest(form)).toMatchObject({
    currency: 'usd',
    bank_name: 'Hill Bank',
    address: { state: 'DC', country: 'USA', street_line_2: '' },
    account: { account_number: '123456789', routing_number: '021000021' },
  });
  // '(' isn't a valid regular expression. A bad pattern must not block the form, so even 'x'
  // passes.
  expect(isFormValid({ ...form, country: { ...country, postalCodeFormat: '(' }, postalCode: 'x' })).toBe(
    true,
  );
});

test('a refused form names the fields and reasons', () => {
  const refuse = (code: string, key?: object) =>
    ExternalAccountErrorMapper.fromError(
      new FetcherError('Bad request', 400, { error: { code, message: 'No', source: { key } } }),
    );
  expect(refuse('duplicate_external_account')).toMatchObject({
    name: 'DuplicateExternalAccountError',
    message: 'No',
  });
  expect(refuse('invalid_parameters', { city: 'is missing' }).message).toBe('No\n\ncity:  is missing');
  // Without any named field, no blank lines are added to the message.
  expect(refuse('invalid_parameters', {}).message).toBe('No');
  expect(refuse('something')).toMatchObject({ name: 'FetcherError' });
});
