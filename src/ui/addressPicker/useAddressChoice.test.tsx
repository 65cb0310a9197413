/*
 * Takes the hook through changes of balance and coin and checks which address it returns. The
 * steps of the first test build on each other, because rerendering keeps the hook's state.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { useAddressChoice } from './useAddressChoice';

const { ETH, ETH_USDT } = CoinType;
const own = (first: string, second: string) => [
  { address: '0xAa', balance: first },
  { address: '0xBb', balance: second },
];

test('the address with the most stays when another one gets more, until the user chooses one', () => {
  const { result, rerender } = renderHook(
    ([coinType, first, second]) => useAddressChoice(coinType, own(first, second)),
    {
      initialProps: [ETH, '', ''] as [string, string, string],
    },
  );
  const after = (...props: [string, string, string]) => {
    rerender(props);
    return result.current.address?.address;
  };
  // Nothing was kept while the balances were empty. Now `0xBb` is kept, even when `0xAa` rises to
  // 3, but another coin starts anew.
  expect(after(ETH, '1', '2')).toBe('0xBb');
  expect(after(ETH, '3', '2')).toBe('0xBb');
  expect(after(ETH_USDT, '3', '2')).toBe('0xAa');
  // Without this choice, the return to ETH would pick `0xAa`, which has 3.
  act(() => result.current.choose('0XBB'));
  expect(after(ETH, '3', '2')).toBe('0xBb');
});

test('an address that is gone gives way to the one with the highest balance', () => {
  const { result } = renderHook(() => useAddressChoice(ETH, own('1', '2'), '0xgone'));
  expect(result.current.address?.address).toBe('0xBb');
});
