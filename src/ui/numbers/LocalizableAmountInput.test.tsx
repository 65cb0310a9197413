/*
 * Checks that the input turns local keystrokes and pasted texts into plain decimal strings.
 * `Field` holds the value as a form would, and its `output` element, found by the role "status",
 * shows that value beside what the field displays.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import * as locale from '@/platform/locale';
import { isDecimalPlacesTooLong } from '@/utils/amounts';
import { LocalizableAmountInput } from './LocalizableAmountInput';

const FORMATS = {
  'en-US': { decimalSeparator: '.', groupingSeparator: ',' },
  'de-DE': { decimalSeparator: ',', groupingSeparator: '.' },
};
const speak = (language: keyof typeof FORMATS) =>
  vi.spyOn(locale, 'getNumberFormat').mockReturnValue(FORMATS[language]);

afterEach(() => void vi.restoreAllMocks());

function Field({ first = '', places = 18 }) {
  const [value, setValue] = useState(first);
  // An edit with too many decimals is refused here, so the input must cope with a value that stays
  // as it was after `onChangeText`.
  const change = (text: string) => !isDecimalPlacesTooLong(places, text) && setValue(text);
  return (
    <>
      <LocalizableAmountInput aria-label="Amount" value={value} onChangeText={change} />
      <output>{value}</output>
    </>
  );
}

test('the value is a plain decimal number while the user types in their own format', () => {
  speak('de-DE');
  render(<Field />);
  const field = screen.getByLabelText<HTMLInputElement>('Amount');
  const held = screen.getByRole('status');
  const type = (text: string) => fireEvent.change(field, { target: { value: text } });

  // The value keeps its unfinished point, or the user could never get to the decimals.
  type('1234.');
  expect([held.textContent, field.value]).toEqual(['1234.', '1234,']);
  type('1234,50');
  expect([held.textContent, field.value]).toEqual(['1234.50', '1234,50']);
  // None of these can be read, so `onChangeText` isn't called and the field returns to its last
  // value.
  for (const dropped of ['1234,50,', '1.234,50', '1e-7']) {
    type(dropped);
    expect([held.textContent, field.value]).toEqual(['1234.50', '1234,50']);
  }
  type('');
  expect([held.textContent, field.value]).toEqual(['', '']);
});

test('either key for a decimal point shows as that of the language, and a pasted text keeps its thousands', () => {
  speak('en-US');
  render(<Field />);
  const field = screen.getByLabelText<HTMLInputElement>('Amount');
  for (const key of '0,05') fireEvent.change(field, { target: { value: field.value + key } });
  expect(field.value).toBe('0.05');
  // This replaces the whole text, so it counts as pasted and the comma separates thousands. Below,
  // the same text differs from "1234" by one character only, which makes the comma a decimal
  // point.
  fireEvent.change(field, { target: { value: '1,234' } });
  expect(field.value).toBe('1234');
  // A comma typed between existing digits.
  fireEvent.change(field, { target: { value: '1,234' } });
  expect(field.value).toBe('1.234');
});

// A first separator is taken for a decimal point until a second one of the other kind follows.
// "1,000" is held as "1.000", and the next "." makes the input read all keys again, as "1,000.",
// which gives "1000.". In "1.000.50" the second point is the same key, so it is dropped. "0,123.5"
// keeps its decimals because thousands don't begin with a zero.
test.each<[keyof typeof FORMATS, string, number, string]>([
  ['en-US', '1,000.50', 8, '1000.50'],
  ['de-DE', '1.000,50', 8, '1000.50'],
  // The third decimal is rejected, but still shows that the first separator was for thousands.
  ['en-US', '1,000.50', 2, '1000.50'],
  ['en-US', '1,234,567.8', 8, '1234567.8'],
  ['en-US', '1.000.50', 8, '1.00050'],
  ['en-US', '0,123.5', 8, '0.1235'],
  ['en-US', '007', 8, '7'],
  ['en-US', '.5', 8, '0.5'],
  // The key for a point on Chinese and Japanese keyboards.
  ['en-US', '0。5', 8, '0.5'],
  ['de-DE', ',05', 8, '0.05'],
  ['en-US', '-5', 8, '5'],
  ['de-DE', '012,5', 8, '12.5'],
])('in %s, the keys %s with %d decimals give %s', (language, keys, places, amount) => {
  speak(language);
  render(<Field places={places} />);
  const field = screen.getByLabelText<HTMLInputElement>('Amount');
  for (const key of keys) fireEvent.change(field, { target: { value: field.value + key } });
  expect(screen.getByRole('status').textContent).toBe(amount);
});

test('a second decimal point changes nothing in an amount set by the application', () => {
  speak('en-US');
  render(<Field first="1.234" />);
  const field = screen.getByLabelText<HTMLInputElement>('Amount');
  // No keys were typed for this value, so nothing shows that its point could have been a thousands
  // separator.
  fireEvent.change(field, { target: { value: '1.234,' } });
  expect(screen.getByRole('status').textContent).toBe('1.234');
});

test('who deletes the first digit to type another one keeps the zeros behind it', () => {
  speak('en-US');
  render(<Field first="100" />);
  const field = screen.getByLabelText<HTMLInputElement>('Amount');
  fireEvent.change(field, { target: { value: '00' } });
  // The field shows the remainder "00" although the value is "0". If it showed "0", a 2 typed in
  // front would give 20.
  expect([field.value, screen.getByRole('status').textContent]).toEqual(['00', '0']);
  fireEvent.change(field, { target: { value: '200' } });
  expect(screen.getByRole('status').textContent).toBe('200');
});

test('a copied minus goes, also where the text is shorter than the one before', () => {
  speak('en-US');
  render(<Field first="12.345" />);
  const field = screen.getByLabelText<HTMLInputElement>('Amount');
  // Being shorter than "12.345", this text is kept as a remainder, so the minus has to be removed
  // before that.
  fireEvent.change(field, { target: { value: '-0.2' } });
  expect([field.value, screen.getByRole('status').textContent]).toEqual(['0.2', '0.2']);
});
