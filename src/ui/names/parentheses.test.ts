/*
 * Checks both helpers on texts with lone, empty, nested and repeated parentheses.
 */
import { expect, test } from 'vitest';
import { extractParenthesesContent, removeParentheses } from './parentheses';

test.each([
  ['USD Coin (Solana)', 'USD Coin'],
  ['A (b) C (d)', 'A  C'],
  [' open ( only ', ' open ( only '],
  [' plain ', ' plain '],
])('%o without parentheses is %o', (text, bare) => {
  expect(removeParentheses(text)).toBe(bare);
});

// Empty parentheses match and end the search with null, while "(a^b)" doesn't match at all, so the
// search goes on to "later".
test.each([
  ['California (CA)', 'CA'],
  ['none', null],
  ['() then (later)', null],
  ['(a^b) then (later)', 'later'],
  ['(outer (inner))', 'inner'],
])('the parentheses of %o hold %o', (text, content) => {
  expect(extractParenthesesContent(text)).toBe(content);
});
