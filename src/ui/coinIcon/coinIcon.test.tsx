/*
 * Checks the helpers behind coin icons without rendering anything, against written-out numbers and
 * strings that must change together with the formulas.
 */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getNetworkColor } from './BaseCustomEvmIcon';
import { CoinUiUtils, getTokenTypeString } from './CoinUiUtils';
import { getCryptoIconByType } from './coinSvg';
import { WalletIconSizeUtils } from './WalletIconSizeUtils';

test('at size 36 the ringed icon measures 42, and its badge 16.4 on the ring', () => {
  expect(WalletIconSizeUtils.getBigIconContainerSize(36)).toBe(42);
  expect(WalletIconSizeUtils.getSmallIconContainerSize(36)).toBeCloseTo(16.4);
  // The radius 21, plus 21 / 1.414 = 14.85, less half the badge, 8.2.
  expect(WalletIconSizeUtils.calculateSmallIconPosition(36)).toBeCloseTo(27.65);
});

// For 56, the hue is 56 * 37 = 2072, less 5 * 360, so 272. The others are 70 + 26 = 96 and 60 + 16
// = 76.
test.each([
  [1, 'hsl(37, 71%, 61%)'],
  [56, 'hsl(272, 96%, 76%)'],
])('the network with chain ID %d is %s', (chainId, color) => {
  expect(getNetworkColor(chainId)).toBe(color);
});

test('a token is labelled with its network, a coin with nothing', () => {
  expect(getTokenTypeString(CoinType.ETH_USDC)).toBe('Ethereum');
  expect(getTokenTypeString(CoinType.ETH)).toBeUndefined();
  // The token is reduced to its network before the lookup. toThrow looks for this text within the
  // message.
  expect(() => getTokenTypeString('NOWHERE:0x1')).toThrow(
    'CoinUiUtils.getUiChainLabel get null label by coinType=NOWHERE',
  );
  expect(CoinUiUtils.getUiChainLabelDefaultCoin('NOWHERE')).toBe('Coin');
});

test('the purchase list gets drawings for its own coins only', () => {
  expect(getCryptoIconByType(CoinType.ETH_USDT)).toMatch(/^<svg/);
  // ETH_USDC isn't in IN_TEXT, which is checked before the table of drawings.
  expect(getCryptoIconByType(CoinType.ETH_USDC)).toBe('');
});
