/*
 * Tests which coins a contact serves and which contacts an address belongs to, with plain calls
 * and no store.
 */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { findContactsAt, isSupportedContactAddressesCoinType } from './contactCoins';

// Families such as EVM share contacts in both directions, while other coins need the same main
// coin. Without a second coin, the contact's own is taken, so TRX alone is true, but a missing
// contact coin is false.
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
  // Raises the last small letter: "37aA96045" becomes "37AA96045", and "Kpqk" becomes "KpqK".
  const other = address.replace(/[a-z](?=[^a-z]*$)/, letter => letter.toUpperCase());
  // Guards against an address without small letters, which would compare with itself.
  expect(other).not.toBe(address);
  expect(findContactsAt([anna], coinType, address)).toEqual([anna]);
  expect(findContactsAt([anna], coinType, other)).toHaveLength(count);
});

test.each([
  [
    CoinType.TON,
    '0:b113a994b5024a16719f69139328eb759596c38a25f59028b146fecdc3621dfe',
    'EQCxE6mUtQJKFnGfaROTKOt1lZbDiiX1kCixRv7Nw2Id_sDs',
  ],
  [
    CoinType.BCH,
    'bitcoincash:qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6',
    'qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6',
  ],
])('on %s, the contact at %s is found at %s, too', (coinType, address, other) => {
  // The memo doesn't hinder the search, since only address and network are compared.
  const shop = { id: '1', label: 'Shop', coinType, address, memo: '42' };
  expect(findContactsAt([shop], coinType, other)).toEqual([shop]);
  // One letter more must not match, so a common beginning isn't enough.
  expect(findContactsAt([shop], coinType, `${other}x`)).toEqual([]);
});
