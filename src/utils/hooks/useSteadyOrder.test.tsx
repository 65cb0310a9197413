import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useSteadyOrder } from './useSteadyOrder';

const keyOf = (coin: string) => coin;

test('rows keep their places until the user sorts them, and new ones come last', () => {
  const { result, rerender } = renderHook(
    ({ coins, sorting }) => useSteadyOrder(coins, keyOf, sorting).join(' '),
    { initialProps: { coins: [] as string[], sorting: 'by value' } },
  );
  const orders = [
    { coins: ['BTC', 'ETH', 'XRP'], sorting: 'by value' },
    { coins: ['SOL', 'ETH', 'BTC', 'XRP'], sorting: 'by value' },
    { coins: ['SOL', 'XRP', 'BTC'], sorting: 'by value' },
    { coins: ['SOL', 'XRP', 'BTC'], sorting: 'by network' },
    { coins: ['BTC', 'SOL', 'XRP'], sorting: 'by network' },
  ].map(props => {
    rerender(props);
    return result.current;
  });
  expect(orders).toEqual(['BTC ETH XRP', 'BTC ETH XRP SOL', 'BTC XRP SOL', 'SOL XRP BTC', 'SOL XRP BTC']);
});
