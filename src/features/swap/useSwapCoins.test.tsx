/*
 * Feeds the hook successive lists of coins and loading states, and checks when it picks its first
 * pair and that it keeps it. The tests share one store and build on each other: the first needs a
 * refresh that hasn't finished, the second finishes it, and the third relies on that.
 */
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { store } from '@/state/store';
import { LoadingStatus, walletActions } from '@/state/wallet';
import type { SwapCoin } from './swapCoins';
import { useOpenCoinSelectorUseCase } from './useSwapCoins';

/**
 * The worth equals the balance, as if each coin had a price of 1. Without a balance, both are
 * unknown.
 */
const coin = (coinType: CoinType, balance?: string): SwapCoin => ({
  coinType,
  balance,
  fiatBalance: balance,
  name: '',
  symbol: '',
  isUserAdded: true,
});

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

test('the first pair waits for the balances, and stays when another coin becomes worth more', () => {
  const { result, rerender } = renderHook(useOpenCoinSelectorUseCase, {
    wrapper,
    initialProps: [coin(CoinType.BTC86), coin(CoinType.ETH)],
  });
  expect(result.current.pay).toBeUndefined();
  // Nothing is what was there before.
  rerender([coin(CoinType.BTC86, '0'), coin(CoinType.ETH, '0')]);
  expect(result.current.pay).toBeUndefined();
  // The prices are late.
  rerender([coin(CoinType.BTC86, '0'), { ...coin(CoinType.ETH, '2'), fiatBalance: undefined }]);
  expect(result.current.pay).toBeUndefined();
  // Each worth is known now, so the pair is chosen although the refresh hasn't finished.
  rerender([coin(CoinType.ETH, '2'), coin(CoinType.BTC86, '0')]);
  expect(result.current.pay?.coinType).toBe(CoinType.ETH);
  // The order in the list is reversed, but the pair is kept by coin type and only takes over the
  // new balances.
  rerender([coin(CoinType.BTC86, '1'), coin(CoinType.ETH, '3')]);
  expect(result.current).toMatchObject({ pay: coin(CoinType.ETH, '3'), get: coin(CoinType.BTC86, '1') });
});

test('the first pair doesn’t wait for what a refresh couldn’t bring', () => {
  const coins = [coin(CoinType.ETH, '2'), coin(CoinType.BTC86)];
  const { result } = renderHook(() => useOpenCoinSelectorUseCase(coins), { wrapper });
  expect(result.current.pay).toBeUndefined();
  // BTC86 still has no worth. The finished refresh alone ends the wait, well before the ten
  // seconds of patience.
  act(() => void store.dispatch(walletActions.walletsLoadingStatusChanged(LoadingStatus.Finished)));
  expect(result.current.pay?.coinType).toBe(CoinType.ETH);
});

test('an empty wallet is believed once all balances have come', () => {
  // With no money in the list, stale balances alone hold the pair back, as the refresh already
  // counts as finished.
  act(() => void store.dispatch(walletActions.areBalancesStaleChanged(true)));
  const coins = [coin(CoinType.BTC86, '0'), coin(CoinType.ETH, '0')];
  const { result } = renderHook(() => useOpenCoinSelectorUseCase(coins), { wrapper });
  expect(result.current.pay).toBeUndefined();
  act(() => void store.dispatch(walletActions.areBalancesStaleChanged(false)));
  expect(result.current.pay?.coinType).toBe(CoinType.BTC86);
});
