/*
 * Checks key derivation against values that don't come from this code: known addresses of a public
 * test phrase, and ethers as a second implementation. The tests first derive account keys from the
 * phrase, or take them from ethers, and then addresses from these public keys alone, which is the
 * same order as in the application.
 */
import { HDNodeWallet } from 'ethers';
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { deriveExtendedKeyMapForSoftware } from './accounts';
import { AddressDeriver } from './addressDeriver';

/**
 * Eleven times the same word and a closing one make the twelve words of the phrase.
 */
const PHRASE = `${'abandon '.repeat(11)}about`;

/** The first addresses of the phrase that every wallet's tests use: from the BIPs, and from the chains' own wallets. */
const ADDRESSES: [CoinType, string][] = [
  [CoinType.BTC49, '37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf'],
  [CoinType.BTC86, 'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr'],
  [CoinType.DOGE, 'DBus3bamQjgJULBJtYXpEzDWQRwF5iwxgC'],
  [CoinType.BCH, 'bitcoincash:qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6'],
  [CoinType.ETH, '0x9858EfFD232B4033E47d90003D41EC34EcaEda94'],
  [CoinType.TRX, 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH'],
  [CoinType.XRP, 'rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3'],
];

test('the phone’s wallet has the same addresses as other wallets', async () => {
  const keys = await deriveExtendedKeyMapForSoftware(
    PHRASE,
    ADDRESSES.map(([coinType]) => coinType),
  );
  const found = ADDRESSES.map(([coinType]) =>
    AddressDeriver.deriveAddress(coinType, keys[coinType] ?? '', 0),
  );
  expect(await Promise.all(found)).toEqual(ADDRESSES.map(([, address]) => address));
});

test('EVM chains share Ethereum’s address, except those with their own key', async () => {
  // ETC has a key of its own, and TON has no account key, so it must be absent from the map
  // instead of having an empty entry.
  const coins = [CoinType.ETH, CoinType.BASE, 'CustomEvm=1234', CoinType.ETC, CoinType.TON];
  const keys = await deriveExtendedKeyMapForSoftware(PHRASE, coins);
  expect(keys[CoinType.BASE]).toBe(keys[CoinType.ETH]);
  expect(keys['CustomEvm=1234']).toBe(keys[CoinType.ETH]);
  expect(keys).not.toHaveProperty(CoinType.TON);
  // ETC's account ends at `61'/0'`; the last two steps, 0 and 7, are what `deriveAddress` has to
  // add for index 7.
  const judge = HDNodeWallet.fromPhrase(PHRASE, '', "m/44'/61'/0'/0/7").address;
  expect(await AddressDeriver.deriveAddress(CoinType.ETC, keys[CoinType.ETC] ?? '', 7)).toBe(judge);
});

test('deriving keys doesn’t block the application', async () => {
  // The timer's callback can only run when the derivation gives way to the event loop. If it ran
  // in one piece, `ticks` would still be 0 at the end.
  let ticks = 0;
  const timer = setInterval(() => ticks++, 1);
  await deriveExtendedKeyMapForSoftware(PHRASE, [CoinType.ETH, CoinType.BTC49, CoinType.DOGE]);
  clearInterval(timer);
  expect(ticks).toBeGreaterThan(1);
});

test('native segwit addresses follow BIP-84, and others have the prefixes of their type', async () => {
  // `neuter` removes the private key, so the address has to come from the public half.
  const key = HDNodeWallet.fromPhrase(PHRASE, '', "m/84'/0'/0'").neuter().extendedKey;
  expect(AddressDeriver.deriveAddress(CoinType.BTC84, key, 0)).toBe(
    'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu',
  );
  const cosmos = HDNodeWallet.fromPhrase(PHRASE, '', "m/44'/118'/0'").neuter().extendedKey;
  expect(AddressDeriver.deriveCosmosAddress(cosmos, 0)).toBe('cosmos19rl4cm2hmr8afy4kldpxz3fka4jguq0auqdal4');
  const icon = HDNodeWallet.fromPhrase(PHRASE, '', "m/44'/74'/0'").neuter().extendedKey;
  expect(AddressDeriver.deriveIcxAddress(icon, 0)).toMatch(/^hx[\da-f]{40}$/);
});
