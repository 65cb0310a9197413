/*
 * Checks how amounts are read from text and shown again in the formats of many languages. A number
 * format stays in use once it has been read, so `startIn` sets the language and loads the modules
 * afresh. Tests for a certain language must use the functions that it returns, not those imported
 * at the top.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { formatSubscriptZeroNumber } from './formatSubscriptZeroNumber';
import {
  getDisplayFiatAmountText,
  getWorthText,
  isDecimalPointRepeat,
  localStringToNumber,
  stringToLocalForDisplay,
} from './localNumbers';
import { toRowAmount, toShownFee } from './shownAmount';

const speak = (language: string) => vi.stubGlobal('navigator', { languages: [language] });

/** The application reads the phone's number format when it starts. */
function startIn(language: string) {
  speak(language);
  // Without this, the import would return the modules already loaded, with the format of an
  // earlier test.
  vi.resetModules();
  return import('./localNumbers');
}

beforeEach(() => speak('en-US'));
afterEach(() => void vi.unstubAllGlobals());

const LANGUAGES = [
  'en-US',
  'de-DE',
  'fr-FR',
  'ru-RU',
  'es-ES',
  'tr-TR',
  'id-ID',
  'vi-VN',
  'ar-EG',
  'ja-JP',
  'th-TH',
];

test.each(LANGUAGES)('an amount typed key by key in %s keeps its value', async language => {
  const { isDecimalPointRepeat, localStringToNumber, stringToLocal } = await startIn(language);
  for (const amount of ['1234567.891', '0.00000001', '10.0050', '7']) {
    let value = '';
    for (const key of amount) {
      // Typed at the end of the field, in the format of the language.
      const typed = stringToLocal(value) + stringToLocal(key);
      expect(isDecimalPointRepeat(typed)).toBe(false);
      // The value also passes through unfinished steps such as "10." and "10.00", whose point and
      // zeros must survive for the next key.
      value = localStringToNumber(typed);
    }
    expect(value).toBe(amount);
  }
  expect(stringToLocal('1.')).toHaveLength(2);
});

// If both separators occur, the last one is the decimal point in any language: "1.234,50" is
// 1234.50 in en-US, too. A single one before three digits depends on the language, so "1,234" is
// 1234 there, but "0,123" is 0.123, as no thousands begin with a zero.
test.each([
  ['en-US', '1,234.5', '1234.5'],
  ['de-DE', '1.234,5', '1234.5'],
  ['de-DE', '1,234.5', '1234.5'],
  ['de-DE', '1.5', '1.5'],
  ['en-US', '1.234,50', '1234.50'],
  ['en-US', '1,234', '1234'],
  ['en-US', '0,123', '0.123'],
  ['en-US', '0,05', '0.05'],
  ['en-US', '1,234,567', '1234567'],
  ['id-ID', '0.05', '0.05'],
  ['en-US', '$ 12', '12'],
  ['en-US', '-0.5', '-0.5'],
  ['id-ID', '1.234,5', '1234.5'],
  ['fr-FR', '1\u202f234,5', '1234.5'],
  ['de-CH', '1’234.5', '1234.5'],
  ['ar-EG', '١٬٢٣٤٫٥', '1234.5'],
  ['ja-JP', '１，２３４．５', '1234.5'],
  ['zh-CN', '10，000', '10000'],
  ['de-DE', '1、000', '1000'],
  ['ja-JP', '0．500', '0.500'],
  ['en-US', '0.5 ETH', '0.5'],
  ['hi-IN', '1,00,000', '100000'],
  ['en-US', '12,34,567.5', '1234567.5'],
])('in %s, "%s" is %s', async (language, typed, value) => {
  const { localStringToNumber } = await startIn(language);
  expect(localStringToNumber(typed)).toBe(value);
});

test.each(['1/2', '5-3', '1e-7', '1 2', '12,34,5', '1.2.3', '2026-01-05', '5²3'])(
  '"%s" is no amount',
  text => {
    expect(localStringToNumber(text)).toBe('');
    // It is true for every text here, even for "1/2", which has no point at all.
    expect(isDecimalPointRepeat(text)).toBe(true);
  },
);

test.each(LANGUAGES)('in %s each key for a decimal point is one', async language => {
  const { readAmountText } = await startIn(language);
  for (const typed of ['0.05', '0,05']) expect(readAmountText(typed, true)).toBe('0.05');
  // `true` stands for a single keystroke, which makes the comma a decimal point. Without it, the
  // same text is 1234 in en-US.
  expect(readAmountText('1,234', true)).toBe('1.234');
  // Two separators can't both be explained by one keystroke. `LocalizableAmountInput` then tries
  // all keys typed so far.
  expect(readAmountText('1,234.5', true)).toBeUndefined();
});

test('a second decimal point is detected, whichever key it is', async () => {
  const german = await startIn('de-DE');
  // The comma can't separate thousands with only one digit behind it, so the point is a second
  // one.
  expect(german.isDecimalPointRepeat('1,5.')).toBe(true);
  const indonesian = await startIn('id-ID');
  expect(indonesian.isDecimalPointRepeat('1.234,5')).toBe(false);
  expect(indonesian.isDecimalPointRepeat('1,5,')).toBe(true);
});

// Arabic digits can be read, but amounts are shown with Latin ones.
test.each([
  ['en-US', '1,234,567.891'],
  ['ar-EG', '1,234,567.891'],
  ['id-ID', '1.234.567,891'],
  ['de-DE', '1.234.567,891'],
])('in %s an amount shows as %s', async (language, shown) => {
  const { stringToLocalForDisplay } = await startIn(language);
  expect(stringToLocalForDisplay('1234567.891')).toBe(shown);
  expect(stringToLocalForDisplay(-1234567.891)).toBe(`-${shown}`);
});

// On Android, German amounts have no thousands separators, while English ones keep theirs.
test.each([
  ['de-DE', '1234567,891'],
  ['en-US', '1,234,567.891'],
])('on Android in %s an amount shows as %s', async (language, shown) => {
  const { stringToLocalForDisplay } = await startIn(language);
  // Imported after the reset in `startIn`, so that it is the same object that the fresh
  // `localNumbers` uses.
  const { deviceFacts } = await import('@/platform/device');
  deviceFacts.platform = 'android';
  expect(stringToLocalForDisplay('1234567.891')).toBe(shown);
});

test('a number format that changes later applies from the next start', async () => {
  const { stringToLocalForDisplay } = await startIn('en-US');
  expect(stringToLocalForDisplay('1234.5')).toBe('1,234.5');
  speak('de-DE');
  expect(stringToLocalForDisplay('1234.5')).toBe('1,234.5');
});

test('an invalid amount is shown as none, and an unfinished one without its point', () => {
  expect(stringToLocalForDisplay('1234.')).toBe('1,234');
  expect(stringToLocalForDisplay('')).toBe('0');
  expect(stringToLocalForDisplay(undefined)).toBe('0');
  expect(stringToLocalForDisplay('NaN')).toBe('0');
  // As a string, this number would be "1e-7", so the exponent has to be written out.
  expect(stringToLocalForDisplay(1e-7)).toBe('0.0000001');
  expect(getDisplayFiatAmountText(undefined, '$')).toBe('–');
  expect(getDisplayFiatAmountText('42058.299', '$')).toBe('$\u00a042,058.30');
  // Zero is shown as such, but 0.001 would round to 0.00 and is therefore given as less than 0.01.
  expect(['0', '0.001', '5'].map(amount => getWorthText(amount, '$'))).toEqual([
    '≈\u00a0$\u00a00.00',
    '<\u00a0$\u00a00.01',
    '≈\u00a0$\u00a05.00',
  ]);
});

// Zeros are counted from three on: 0.00123 has two and stays as it is, while 0.0001 has three, and
// its "1" is filled up to "10". At most four significant digits remain, cut and not rounded, so
// 12345 becomes 1234.
test.each([
  ['1234.5678', { head: '1,234.56' }],
  ['0', { head: '0.00' }],
  ['abc', { head: '–' }],
  ['0.123456', { head: '0.1234' }],
  ['0.00123', { head: '0.00123' }],
  ['0.0001', { head: '0.0', zeroCount: 3, significand: '10', plainText: '0.00010' }],
  ['-0.000012345', { head: '-0.0', zeroCount: 4, significand: '1234', plainText: '-0.00001234' }],
])('a price of %s', (value, parts) => {
  // `plainText` equals the head unless a row gives its own, which replaces it because it is spread
  // last.
  expect(formatSubscriptZeroNumber(value)).toEqual({ plainText: parts.head, ...parts });
});

// Rows cut off digits as well: 1.9999 trillion is "1.9 T", not "2.0 T".
test.each([
  ['123456789012.5', '123.4 B'],
  ['1999999999999.9', '1.9 T'],
  ['999999999.5', '999,999,999'],
  ['0.00000001', '< 0.0000001'],
  [undefined, '–'],
])('a row shows %s as %s, and its unit beside it', (amount, shown) => {
  expect(toRowAmount(amount)).toBe(shown);
});

// The ninth decimal of 0.123456781 raises the eighth from 8 to 9. The tiny fee keeps all twelve
// decimals, since rounding it up to eight would show 0.00000001, about 476 times as much.
test.each([
  // Kaspa has eight decimals. Normal amounts would only show seven.
  ['0.00002036', '0.00002036'],
  ['0.123456781', '0.12345679'],
  ['0.000000000021', '0.000000000021'],
  ['1234.5', '1,234.5'],
  [undefined, '–'],
])('a fee of %s is shown as %s, never rounded down', (fee, shown) => {
  expect(toShownFee(fee)).toBe(shown);
});
