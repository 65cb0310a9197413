import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import type { SwapCoin } from './swapCoins';
import { useOpenCoinSelectorUseCase } from './useSwapCoins';

const coin = (coinType: CoinType, balance?: string): SwapCoin => ({
  coinType,
  balance,
  fiatBalance: balance,
  name: '',
  symbol: '',
  isUserAdded: true,
});

test('the first pair waits for the balances, and stays when another coin becomes worth more', () => {
  const { result, rerender } = renderHook(useOpenCoinSelectorUseCase, {
    initialProps: [coin(CoinType.BTC86), coin(CoinType.ETH)],
  });
  expect(result.current.pay).toBeUndefined();
  // The prices are late.
  rerender([coin(CoinType.BTC86, '0'), { ...coin(CoinType.ETH, '2'), fiatBalance: undefined }]);
  expect(result.current.pay).toBeUndefined();
  rerender([coin(CoinType.ETH, '2'), coin(CoinType.BTC86, '0')]);
  expect(result.current.pay?.coinType).toBe(CoinType.ETH);
  rerender([coin(CoinType.BTC86, '1'), coin(CoinType.ETH, '3')]);
  expect(result.current).toMatchObject({ pay: coin(CoinType.ETH, '3'), get: coin(CoinType.BTC86, '1') });
});
