/*
 * Sorts one list in which each rule of the order decides at least one place, and compares the
 * resulting names. The list is checked after the call instead of the return value, because the
 * sort works in place.
 */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { type CoinListItem, sortCoinList } from './coinList';

const { ETH, ETH_USDC, ETH_DAI, XRP } = CoinType;

test('the coin picker sorts by value, then custom coins, kind and name', () => {
  const coin = (name: string, coinType: string, fiatBalance = '0', isUserAdded = false): CoinListItem => ({
    name,
    coinType,
    fiatBalance,
    isUserAdded,
  });
  const unknown = 'C2:0x1';
  const coins = [
    coin('unofficial', unknown),
    coin('DAI', ETH_DAI),
    coin('AAVE', ETH_USDC),
    coin('XRP', XRP),
    coin('mine', unknown, '0', true),
    coin('nine', ETH_USDC, '9'),
    coin('ten', ETH_USDC, '10'),
    coin('Ether', ETH),
  ];
  // In lower case, as sortCoinList lowers each coin type before it looks it up in this set.
  const official = new Set([ETH, XRP, ETH_USDC, ETH_DAI].map(coinType => coinType.toLowerCase()));
  expect(sortCoinList(coins, official)).toBe(coins);
  // 'ten' precedes 'nine' because 10 and 9 are compared as numbers; as texts, '9' would be the
  // larger. All others have a value of 0, so the later rules decide.
  expect(coins.map(({ name }) => name)).toEqual([
    'ten',
    'nine',
    'mine',
    'Ether',
    'XRP',
    'AAVE',
    'DAI',
    'unofficial',
  ]);
  expect(sortCoinList(undefined)).toBeUndefined();
});
