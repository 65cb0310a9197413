/*
 * Pins which memos and tags `MemoValidator.validate` accepts: an empty one passes, and a chain
 * without memos throws.
 */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { MemoValidator } from './memoValidator';

// 4294967295 is the largest 32-bit number. Text is counted in bytes: 15 × "é" is 30 in UTF-8,
// above 28.
test.each([
  [CoinType.XRP, '', true],
  [CoinType.XRP, '007', true],
  [CoinType.XRP, '4294967295', true],
  [CoinType.XRP, '4294967296', false],
  [CoinType.XRP_RLUSD, '1a', false],
  [CoinType.XLM, 'a'.repeat(28), true],
  [CoinType.KAU, 'é'.repeat(15), false],
  [CoinType.XLM, '9'.repeat(29), false],
  [CoinType.TON, 'anything at all, however long it may be', true],
])('on %s the memo %o is valid: %s', (coinType, memo, isValid) => {
  expect(MemoValidator.validate(coinType, memo)).toBe(isValid);
});

test('a chain without memos is named', () => {
  expect(() => MemoValidator.validate(CoinType.ETH, '1')).toThrow('not implemented');
});
