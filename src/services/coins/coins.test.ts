/*
 * Checks the lookups of coins, tokens and chains, with official coins and with networks that a
 * user added. The added networks live in two variables here, which the tests change through one
 * function. Before each test they are emptied and handed to the repository, so the real caching
 * and merging run without any stored state.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { COIN_MAP } from '@/coins/coinConfig';
import { CoinType } from '@/coins/coinType.table';
import { CoinNotFoundError } from '@/coins/tokenId';
import type { CustomEvm } from '@/state/customEvm';
import { QDFlowType } from '@/utils/cardId';
import { getCoinConfigRepo, provideCustomEvms } from './coinConfigRepository';
import {
  getCoinTypeBySymbol,
  getDecimal,
  getSymbol,
  getSymbolOrUndefined,
  nameFeeCoin,
  TokenNotFoundError,
} from './coinLookup';
import { CoinUtils } from './coinUtils';
import { getCoinTypeByChainId, isChainIdSupported, mapEvmConfig } from './evmNetworks';
import { TokenUtils } from './tokenUtils';

const five: CustomEvm = { chainId: 5001, name: 'Five', symbol: 'V', rpcUrl: 'https://node.example' };

let version = 0;
let networks: Record<string, CustomEvm> = {};

/**
 * Both have to change together: the custom coin map is rebuilt only when the version differs, so
 * new networks under an old version would go unnoticed.
 */
function write(written: Record<string, CustomEvm>) {
  networks = written;
  version += 1;
}

beforeEach(() => {
  write({});
  // This also discards the repository and its cached maps. The functions read the variables when
  // they are called, so a later write takes effect without providing them again.
  provideCustomEvms({
    subscribe: () => () => {},
    getCustomEvmsVersion: () => version,
    // A new copy for each call, so the test of identity below can pass only if the cache goes by
    // the version.
    getCustomEvmMap: () => ({ ...networks }),
  });
});

test('the coin map is the same object until a custom network changes', () => {
  const before = getCoinConfigRepo().getCoinMap();
  expect(getCoinConfigRepo().getCoinMap()).toBe(before);
  write({ 'CustomEvm=5001': five });
  const after = getCoinConfigRepo().getCoinMap();
  expect(after).not.toBe(before);
  expect(getCoinConfigRepo().getCoinMap()).toBe(after);
  // Official coins come first and added networks after them, as the maps are merged in this order.
  expect(Object.keys(after)).toEqual([...Object.keys(COIN_MAP), 'CustomEvm=5001']);
});

test('a custom network behaves like an official coin', () => {
  write({ 'CustomEvm=5001': five });
  const token = 'CustomEvm=5001:0xabc';
  expect(getCoinConfigRepo().getCoin(token)).toMatchObject({
    name: 'Five',
    decimals: 18,
    minSeVersionUvo: 311,
    uiChainLabel: 'Five',
  });
  expect(getSymbol('CustomEvm=5001')).toBe('V');
  expect(CoinUtils.getIsSupportedCoinType(token, QDFlowType.QDUFlow)).toBe(true);
  expect(CoinUtils.getIsSupportedCoinType(token, QDFlowType.QDMFlow)).toBe(false);
  // The type counts too: the same chain ID as text isn't supported, hence the cast.
  expect([5001, '5001' as unknown as number, 1].map(isChainIdSupported)).toEqual([true, false, true]);
  expect([5001, 1, 5002].map(getCoinTypeByChainId)).toEqual(['CustomEvm=5001', CoinType.ETH, undefined]);
  expect(mapEvmConfig('CustomEvm=5001', five)?.rpcUrl).toBe(five.rpcUrl);
});

test('only official chains use the maker’s node proxy', () => {
  expect(mapEvmConfig(CoinType.BASE)).toMatchObject({ chainId: 8453, symbol: 'ETH' });
  expect(mapEvmConfig(CoinType.BASE)?.rpcUrl).toMatch(/\/web3\/8453\/submission$/);
  // Without the user's record there is no node to use, so there is no configuration either.
  expect(mapEvmConfig('CustomEvm=5001')).toBeUndefined();
  expect(mapEvmConfig(CoinType.SOL)).toBeUndefined();
});

// Several chains have ETH as their symbol, so the order of the official map decides which is
// found. USDT is a token and is handled before that search.
describe('a coin’s symbol', () => {
  test.each([
    ['USDT', CoinType.ETH_USDT],
    ['ETH', CoinType.ETH],
    ['BNB', CoinType.BSC],
    ['BTC', CoinType.BTC],
  ])('%s belongs to one coin', (symbol, coinType) => {
    expect(getCoinTypeBySymbol(symbol)).toBe(coinType);
  });

  test('of a custom network belongs to none', () => {
    write({ 'CustomEvm=5001': five });
    // The search covers official coins only, although the repository knows this network by now.
    expect(() => getCoinTypeBySymbol('V')).toThrow(CoinNotFoundError);
  });
});

test('tokens have their own facts, and CoinUtils those of their chain', () => {
  expect([getSymbol(CoinType.ETH_USDC), getDecimal(CoinType.ETH_USDC)]).toEqual(['USDC', 6]);
  expect(CoinUtils.getSymbolByCoinType(CoinType.ETH_USDC)).toBe('ETH');
  expect(CoinUtils.getTxExploreUrlByCoinType(CoinType.ETH_USDC, '0x1')).toBe('https://etherscan.io/tx/0x1');
  expect(TokenUtils.getTokenInfo(CoinType.BTC_OMNI)).toMatchObject({ symbol: 'USDT', decimals: 8 });
});

test('ether that is missing for a fee is named with its network, unless that is Ethereum', () => {
  write({ 'CustomEvm=5001': { ...five, symbol: 'ETH' } });
  // The tokens at 0x01 needn't be known: only the chain before the colon is looked up. Its own
  // coin type then decides whether the label is added.
  const coinTypes = [CoinType.ETH_USDC, `${CoinType.BASE}:0x01`, CoinType.ARETH, 'CustomEvm=5001:0x01'];
  expect(coinTypes.map(nameFeeCoin)).toEqual(['ETH', 'ETH (Base)', 'ETH (Arbitrum)', 'ETH (Five)']);
  expect([CoinType.BSC, CoinType.TRX_USDT].map(nameFeeCoin)).toEqual(['BNB', 'TRX']);
});

test('the symbol or decimals of an unknown coin are an error, and its name is empty', () => {
  const token = 'C2:0x0000000000000000000000000000000000000001';
  // Symbols and decimals throw because a wrong one would misstate an amount, while a missing name
  // only leaves a gap in a text.
  expect(() => TokenUtils.getSymbolByCoinType(token)).toThrow(TokenNotFoundError);
  expect(() => getDecimal('CustomEvm=5002')).toThrow(CoinNotFoundError);
  expect(getSymbolOrUndefined(token)).toBeUndefined();
  expect(CoinUtils.getCoinNameByCoinType('CustomEvm=5002')).toBe('');
});
