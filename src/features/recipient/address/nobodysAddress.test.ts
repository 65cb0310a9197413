/*
 * Checks which recipients count as nobody's: zero addresses, the contract of the token or
 * collection that is sent, and contracts of other known tokens. The answer depends on the coin as
 * well as on the address, so each row names both.
 */
import { expect, test } from 'vitest';
import { AddressValidator } from '@/chains/addressValidator';
import { CoinType } from '@/coins/coinType.table';
import { isNobodys } from './nobodysAddress';

const USDT = '0xDAC17F958D2EE523A2206206994597C13D831EC7';
/**
 * Its row enters the contract in the raw form, "0:b113…", so comparing the two texts wouldn't be
 * enough.
 */
const TON_USDT = 'TON:EQCxE6mUtQJKFnGfaROTKOt1lZbDiiX1kCixRv7Nw2Id_sDs';
const SUI_CONTRACT = '0xdba34672e30cb065b1f93e3ab55318768fd6fef66c15942c9f7cb846e2f900e7';
const COLLECTION = '0x1111111111111111111111111111111111110721';

// Where the contract is undefined, the token address of the coin takes its place. COLLECTION shows
// the difference: it is lost if passed as the contract, and not if Ether goes to the same address.
test.each([
  ['a token', CoinType.ETH_USDT, USDT, undefined, true],
  [
    'a token',
    TON_USDT,
    '0:b113a994b5024a16719f69139328eb759596c38a25f59028b146fecdc3621dfe',
    undefined,
    true,
  ],
  ['a token', `SUI:${SUI_CONTRACT}::usdc::USDC`, SUI_CONTRACT, undefined, true],
  ['another token', CoinType.ETH_USDC, USDT, undefined, true],
  // Its contract refuses Ether, and some others take it.
  ['Ether', CoinType.ETH, USDT, undefined, false],
  ['a collectible', CoinType.ETH, COLLECTION, COLLECTION, true],
  ['Ether', CoinType.ETH, COLLECTION, undefined, false],
  ['Ether', CoinType.ETH, '0x0000000000000000000000000000000000000000', undefined, true],
  ['TRX', CoinType.TRX, 'T9yD14Nj9j7xAB4dbGeiX9h8unkKHxuWwb', undefined, true],
  ['SOL', CoinType.SOL, '11111111111111111111111111111111', undefined, true],
  ['XRP', CoinType.XRP, 'rrrrrrrrrrrrrrrrrrrrrhoLvTp', undefined, true],
  ['TON', CoinType.TON, 'EQAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAM9c', undefined, true],
  ['DOT', CoinType.DOT, '111111111111111111111111111111111HC1', undefined, true],
  ['ATOM', CoinType.ATOM, 'cosmos1qqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqqnrql8a', undefined, true],
  ['ICX', CoinType.ICX, 'hx0000000000000000000000000000000000000000', undefined, true],
  ['XTZ', CoinType.XTZ, 'tz1Ke2h7sDdakHJQh8WX4Z372du1KChsksyU', undefined, true],
  ['XLM', CoinType.XLM, 'GAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAWHF', undefined, true],
])('%s (%s) sent to %s, with the contract %s, is lost: %s', (_what, coinType, address, contract, isLost) => {
  // Shows that validation alone lets these addresses through, so the second check is what stops
  // them.
  expect(AddressValidator.validate(coinType, address)).toBe(true);
  expect(isNobodys(coinType, address, contract)).toBe(isLost);
});

test('an empty field is nobody’s neither', () => expect(isNobodys(CoinType.ETH_USDT, '')).toBe(false));
