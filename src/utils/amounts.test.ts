/*
 * Pins down how amounts are shortened, split, converted and read from outside. The expected values
 * are exact texts, because rounding in the wrong direction or an exponent such as 1e-7 would show
 * only there.
 */
import { expect, test } from 'vitest';
import {
  arabicCharacterToNumberString,
  convertAmountToFiat,
  convertToFiatPrice,
  cutTooLongDecimal,
  digitsOf,
  readForeignAmount,
  readForeignNumber,
  removeZeros,
  safeSplitNumberParts,
} from './amounts';

// The budget covers the integer part, including a minus sign: "-0" takes two of 8, which leaves
// six decimals. An integer part over the budget stays whole. 0.00000001 keeps seven zeros, which
// are then dropped with the point.
test.each([
  ['12345.6789012', 8, '12345.678'],
  ['0.123456789', 8, '0.1234567'],
  ['-0.123456789', 8, '-0.123456'],
  ['123456789.5', 8, '123456789'],
  ['1.10000', 8, '1.1'],
  ['0.00000001', 8, '0'],
  ['100.', 12, '100'],
  ['100.000', 12, '100'],
  ['7', 12, '7'],
  ['123456789012345', 8, '123456789012345'],
])('%s in %i digits is %s', (amount, budget, shown) => {
  expect(cutTooLongDecimal(amount, budget)).toBe(shown);
});

// Here 8 limits the decimals alone, so 0.00000001 survives, unlike in `cutTooLongDecimal`. A text
// that isn't a number gives "0".
test('a maximum is rounded down, and written without an exponent', () => {
  expect(removeZeros('1.999999999', 8)).toBe('1.99999999');
  expect(removeZeros('0.00000001', 8)).toBe('0.00000001');
  expect(removeZeros('2.500', 8)).toBe('2.5');
  expect(removeZeros('', 8)).toBe('0');
});

test.each([
  [-5, '0', ''],
  ['abc', '0', ''],
  ['1234.5600', '1234', '56'],
  ['1e-7', '0', '0000001'],
])('the parts of %s', (value, integerPart, fractionPart) => {
  expect(safeSplitNumberParts(value)).toEqual({ integerPart, fractionPart });
});

// 0.1 × 3 × 1.005 = 0.3015, which becomes 0.30 when rounded to cents. An empty text counts as
// unknown, not as zero. A zero amount settles the product even without a rate.
test('a worth is exact to the cent, and unknown while a factor is, unless another is zero', () => {
  expect(convertAmountToFiat('0.1', '3', '1.005')).toBe('0.30');
  expect(convertAmountToFiat('0.1', '3', '1.005', false)).toBe('0.3015');
  expect(convertAmountToFiat('1', undefined, '1')).toBeUndefined();
  expect(convertAmountToFiat('', '1', '1')).toBeUndefined();
  expect(convertAmountToFiat('0', undefined, '1')).toBe('0.00');
  expect(convertToFiatPrice('0.000012', '2')).toBe('0.000024');
});

// The lowest four bits of these characters are the digit itself: U+0661, U+06F1 and U+FF11 all
// give 1.
test('digits of every script are read', () => {
  expect(arabicCharacterToNumberString('١٩٢.۱۶۸.0.１')).toBe('192.168.0.1');
  expect(digitsOf('١٢-۳۴ ５6')).toBe('123456');
});

// The inputs fail at different steps: the huge bigint at its bit width, a million nines at the
// length of the text, and 1e1000000, though short, at its exponent. "-5" is a valid number and is
// refused only for its sign. 2^256 - 1 has exactly the 78 digits allowed.
test.each([
  ['1e-7', '0.0000001'],
  [0, '0'],
  [2n ** 256n - 1n, String(2n ** 256n - 1n)],
  [10n ** 100_000n, undefined],
  ['9'.repeat(1_000_000), undefined],
  ['1e1000000', undefined],
  ['-5', undefined],
  ['Infinity', undefined],
  ['', undefined],
  [null, undefined],
])('an amount from outside is finite, whole and not below nothing', (written, read) => {
  expect(readForeignAmount(written)).toBe(read);
});

test('a change may be negative', () => {
  expect(readForeignNumber('-2.50')).toBe('-2.5');
});
