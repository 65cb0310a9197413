import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { findContactsAt, isSupportedContactAddressesCoinType } from './contactCoins';

test.each([
  [CoinType.ETH, CoinType.BSC, true],
  [CoinType.ETH, CoinType.ETH_USDT, true],
  [CoinType.ETH, CoinType.BTC, false],
  [CoinType.BTC, CoinType.BTC86, true],
  [CoinType.BTC, CoinType.LTC, false],
  [CoinType.XLM, CoinType.KAU, true],
  [CoinType.LUNC, CoinType.LUNA, false],
  [CoinType.TRX, undefined, true],
  [undefined, CoinType.TRX, false],
])('a contact on %s serves %s: %s', (contact, coin, serves) => {
  expect(isSupportedContactAddressesCoinType(contact, coin)).toBe(serves);
});

test.each([
  [CoinType.ETH, '0xd8dA6BF26964aF9D7eEd9e03E53415D37aA96045', 1],
  // A different address, which belongs to nobody.
  [CoinType.SOL, 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk', 0],
])('on %s, %s with a letter in another case belongs to %s contacts', (coinType, address, count) => {
  const anna = { id: '1', label: 'Anna', coinType, address };
  const other = address.replace(/[a-z](?=[^a-z]*$)/, letter => letter.toUpperCase());
  expect(other).not.toBe(address);
  expect(findContactsAt([anna], coinType, address)).toEqual([anna]);
  expect(findContactsAt([anna], coinType, other)).toHaveLength(count);
});
