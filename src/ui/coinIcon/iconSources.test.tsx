/*
 * Checks which picture sources a coin gets and in what order, and that an unchanged list keeps its
 * identity. The repository URL is mocked and the stored URLs go into the real store, so each
 * address tells where it came from. Both are set up once, before the tests run.
 */
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { store } from '@/state/store';
import { walletActions } from '@/state/wallet';
import { type CallerIconSource, useWalletIconSources, WalletIconPriority } from './iconSources';
import { WalletIconUtils } from './WalletIconUtils';

vi.spyOn(WalletIconUtils, 'getWalletIconUrl').mockImplementation(coinType =>
  coinType === 'none' ? '' : 'https://repository',
);
// ETH gets a stored URL too, so that its cases below show it being left out.
for (const coinType of [CoinType.ETH, CoinType.ETH_USDT, 'C2:0x1']) {
  store.dispatch(walletActions.IconUrlsChange({ [coinType]: 'https://stored' }));
}

test.each<[string, string, CallerIconSource | undefined, string[]]>([
  ['a token', CoinType.ETH_USDT, undefined, ['data:', 'https://repository', 'https://stored']],
  ['a coin', CoinType.ETH, undefined, ['https://repository']],
  ['a caller’s picture', CoinType.ETH, { uri: 'https://own' }, ['https://own', 'https://repository']],
  [
    'a caller’s picture for want of a better one',
    'C2:0x1',
    { uri: 'https://own', priority: WalletIconPriority.LowMedium },
    ['https://repository', 'https://own', 'https://stored'],
  ],
])('the pictures of %s, in their order', (_, coinType, iconSource, expected) => {
  const { result } = renderHook(() => useWalletIconSources(coinType, iconSource));
  // A built-in picture is a long data URI, so only its prefix is compared.
  expect(result.current.map(({ uri }) => (uri.startsWith('data:') ? 'data:' : uri))).toEqual(expected);
});

test('coins without a picture share one list, so that nothing is tried again for them', () => {
  const { result, rerender } = renderHook(({ coinType }) => useWalletIconSources(coinType), {
    initialProps: { coinType: 'none' },
  });
  const first = result.current;
  rerender({ coinType: 'none' });
  expect(first).toEqual([]);
  // toBe compares identity. BaseIcon forgets its load errors as soon as it gets another array,
  // even one with equal contents.
  expect(result.current).toBe(first);
});
