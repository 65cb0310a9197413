/*
 * Types a slippage for one pair, then switches to another pair and to the first one reversed, to
 * see where the value still applies.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import type { SwapCoin } from './swapCoins';
import { useSlippage } from './useSlippage';

const coin = (coinType: CoinType) => ({ coinType }) as SwapCoin;
const [ETH, TAXED, BTC] = [CoinType.ETH, CoinType.ETH_USDT, CoinType.BTC].map(coin) as [
  SwapCoin,
  SwapCoin,
  SwapCoin,
];

// The rows 5 and 5.1 lie on either side of the limit: the limit itself still counts as usual and
// holds for other coins.
test.each([
  ['12', '12', ''],
  ['5.1', '5.1', ''],
  ['5', '5', '5'],
  ['', '', ''],
])(
  'a slippage of %j is %j for the same coins the other way round, and %j for others',
  (typed, back, other) => {
    const { result, rerender } = renderHook(([pay, get]) => useSlippage(pay, get), {
      initialProps: [ETH, TAXED] as [SwapCoin, SwapCoin],
    });
    act(() => result.current[1](typed));
    rerender([ETH, BTC]);
    expect(result.current[0]).toBe(other);
    // The other pair only hid the value, without clearing it. Sorting the two coin types makes
    // both directions the same pair.
    rerender([TAXED, ETH]);
    expect(result.current[0]).toBe(back);
  },
);
