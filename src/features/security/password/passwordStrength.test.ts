/*
 * Pins the borders of the rating: seven against eight characters, eleven against twelve, and
 * symbols in and outside of the list.
 */
import { expect, test } from 'vitest';
import { ratePassword } from './passwordStrength';

test.each([
  ['aA1!aA1', 'unknown'],
  ['aA1!aA1x', 'strong'],
  ['abcdABC1', 'medium'],
  ['abcdef1-', 'low'],
  ['abcdef1!', 'medium'],
  ['abcdefghijk1', 'medium'],
  ['abcdefghij1', 'low'],
  ['abcdefgh!ABCDEF', 'unknown'],
  ['123456789012', 'unknown'],
])('the password %s is %s', (password, rating) => {
  expect(ratePassword(password)).toBe(rating);
});
