/*
 * Checks that the coin type table and the functions that split, join and convert its values agree.
 * The first tests loop over the table itself, so a new entry is covered without editing them. The
 * others use fixed examples for network changes, key IDs, units and spelling.
 */
import { getAddress } from 'ethers';
import { describe, expect, test } from 'vitest';
import {
  getMainCoin,
  getTokenAddress,
  getTokenType,
  isBtcCoin,
  isToken,
  mapToOfficialEvmCoinType,
  parseCustomEvmChainId,
} from './coinType';
import { CoinType } from './coinType.table';
import { getAddressIndex, getMainCoinKeyId } from './keyId';
import { toOfficialCoinType } from './officialCoinType';
import { ethToWei, gweiToWei, handleHex, numberStringToHex, weiToEth } from './units';

/**
 * The prefixes are taken out because they aren't coins: "C8" would repeat BTC_OMNI, and "C2:"
 * would count as a token with an empty contract.
 */
const { ETH_PREFIX: _eth, BEP2_PREFIX: _bep2, TT_PREFIX: _tt, BTC_OMNI_PREFIX: _omni, ...coins } = CoinType;

describe('the coin types', () => {
  test('name one coin each', () => {
    const values = Object.values(coins).map(value => value.toLowerCase());
    expect(new Set(values).size).toBe(values.length);
  });

  test('never begin with the card code of another coin', () => {
    const codes = {
      BTC: '00',
      LTC: '02',
      ETH: '3C',
      XRP: '90',
      BCH: '91',
      ZEN: '79',
      ICX: '4A',
      BNB: 'CA',
      XLM: '94',
      TRX: 'C3',
    } as const;
    for (const [owner, code] of Object.entries(codes)) {
      const owned = CoinType[owner as keyof typeof codes];
      for (const value of Object.values(coins).filter(candidate => candidate.startsWith(code))) {
        // "00BIP49" is its own main coin though it begins with "00", so the Bitcoin types are
        // folded into BTC before the comparison.
        expect(isBtcCoin(value) ? CoinType.BTC : getMainCoin(value)).toBe(owned);
      }
    }
  });

  test('of tokens go apart and together again, and their EVM contracts are addresses', () => {
    const tokens = Object.values(coins).filter(value => isToken(value) && value !== CoinType.BTC_OMNI);
    // Keeps the loop from passing on an empty or badly filtered list.
    expect(tokens.length).toBeGreaterThan(15);
    for (const token of tokens) {
      const contract = getTokenAddress(token);
      expect(getTokenType(getMainCoin(token), contract)).toBe(token);
      // getAddress throws on a malformed address, and the comparison requires the table to hold
      // the contract in lower case.
      if (contract.startsWith('0x')) expect(getAddress(contract).toLowerCase()).toBe(contract);
    }
  });
});

test('a network that becomes official takes its tokens along', () => {
  const contract = '0xdac17f958d2ee523a2206206994597c13d831ec7';
  expect(parseCustomEvmChainId(`CustomEvm=8453:${contract}`)).toBe(8453);
  expect(mapToOfficialEvmCoinType('CustomEvm=8453')).toBe(CoinType.BASE);
  // Ethereum's tokens begin with "C2:" and not with its own "3C", so replacing just the network
  // part would give a wrong type.
  expect(mapToOfficialEvmCoinType(`CustomEvm=1:${contract}`)).toBe(`C2:${contract}`);
  expect(() => mapToOfficialEvmCoinType('CustomEvm=123456')).toThrow('not official');
});

test('key IDs hold the address index and the main coin’s key', () => {
  // The index is hexadecimal: 0x12 is 18.
  expect(getAddressIndex('3C00000012')).toBe(18);
  expect(getAddressIndex('3C00000012', 0)).toBe(0);
  expect(() => getAddressIndex()).toThrow('Unable to get index');
  expect(getMainCoinKeyId(`${CoinType.ETH_USDT}00000003`)).toBe('3C00000003');
});

test('amounts are converted between units without an exponent', () => {
  // Plain number formatting would give "1e-18" here.
  expect(weiToEth(1)).toBe('0.000000000000000001');
  expect(ethToWei('1.5')).toBe('1500000000000000000');
  expect(gweiToWei('0.1')).toBe('100000000');
  expect(numberStringToHex('255')).toBe('ff');
  expect(handleHex('0xabc')).toBe('0abc');
});

// Lower-casing a Tron address loses information, so its spelling can only come back from a known
// coin type. Solana IDs are case-sensitive and stay as they are, while EVM contracts become lower
// case.
test.each([
  ['3c', CoinType.ETH],
  [CoinType.ETH_USDT.toUpperCase(), CoinType.ETH_USDT],
  [CoinType.TRX_USDT.toLowerCase(), CoinType.TRX_USDT],
  ['c2:0xAB', 'C2:0xab'],
  ['customevm=5:0xAB', 'CustomEvm=5:0xab'],
  ['sol:AbC', 'SOL:AbC'],
  ['New:AbC', 'New:AbC'],
])('%s is officially written %s', (coinType, official) => {
  expect(toOfficialCoinType(coinType)).toBe(official);
});
