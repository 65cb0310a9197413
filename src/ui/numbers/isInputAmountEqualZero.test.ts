/*
 * Checks that empty and unfinished inputs count as zero, but letters don't.
 */
import { expect, test } from 'vitest';
import { isInputAmountEqualZero } from './isInputAmountEqualZero';

test.each([
  ['', true],
  ['0', true],
  ['0.', true],
  ['0.000', true],
  ['000', true],
  ['0.1', false],
  ['abc', false],
])('%o counts as zero or empty: %s', (text, isZero) => {
  expect(isInputAmountEqualZero(text)).toBe(isZero);
});
