/*
 * A token's own contract must be found whatever its letter case, but only for that token: the same
 * address is fine for plain ETH.
 */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { isNobodys } from './nobodysAddress';

test.each([
  [CoinType.ETH_USDT, '0xDAC17F958D2EE523A2206206994597C13D831EC7', true],
  [CoinType.ETH, '0x0000000000000000000000000000000000000000', true],
  [CoinType.ETH, '0xdac17f958d2ee523a2206206994597c13d831ec7', false],
  [CoinType.ETH, '', false],
])('%s sent to "%s" is lost, because nobody owns that address: %s', (coinType, address, isLost) => {
  expect(isNobodys(coinType, address)).toBe(isLost);
});
