/*
 * Checks which shield state and which URL the hook returns for combinations of remote flag, user
 * switch and node behaviour. The provider is replaced by a stub whose network answer each test
 * sets, while flag and switch go through the real store that the rendered hook reads. That store
 * is shared by the tests, so each one sets both values before it renders.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { FeatureKey, remoteConfigActions } from '@/state/remoteConfig';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { walletActions } from '@/state/wallet';
import { useMevProtectionUseCase } from './useMevProtectionUseCase';

const URL = 'https://protected.example';
const getNetwork = vi.fn();
// Vitest hoists this call above the constants. The stub reads getNetwork only when a provider is
// created, and by then it is initialised. The hook's check also calls destroy, so the stub needs
// one.
vi.mock('@/chains/ethereum/provider', () => ({
  ethersProviderFactoryByUrl: () => ({ getNetwork, destroy() {} }),
}));

test.each([
  ['userSwitch', true, 'answers', 'visible', URL],
  ['userSwitch', false, 'answers', 'visible', undefined],
  ['userSwitch', true, 'is gone', 'hidden', undefined],
  ['forceEnabled', false, 'answers', 'hidden', URL],
  ['forceDisabled', true, 'answers', 'hidden', undefined],
])('MEV protection on %s, turned on: %s, the node %s', async (value, isOn, node, status, url) => {
  vi.spyOn(CoinUtils, 'getTxMEVRpcUrlByCoinType').mockReturnValue(URL);
  // Drops the calls and answers of the previous row, otherwise the count at the end would add up.
  getNetwork.mockReset();
  if (node === 'answers') getNetwork.mockResolvedValue({});
  else getNetwork.mockRejectedValue(new Error(node));
  const featureKey = FeatureKey.FeaturesTxMEVProtectionBehavior;
  store.dispatch(remoteConfigActions.featureFlagUpdated({ featureKey, value }));
  store.dispatch(walletActions.enableMEVProtectionChanged(isOn));

  const { result } = renderHook(() => useMevProtectionUseCase(CoinType.ETH), {
    wrapper: WithStore,
  });
  await waitFor(() => expect(result.current).toEqual({ mevBtnUiStatus: status, mevUrl: url }));
  // With forceDisabled the hook has no URL to check, so the node isn't asked at all.
  expect(getNetwork).toHaveBeenCalledTimes(value === 'forceDisabled' ? 0 : 1);
});

test('a payment is still protected after one lost answer of the node', async () => {
  vi.useFakeTimers();
  vi.spyOn(CoinUtils, 'getTxMEVRpcUrlByCoinType').mockReturnValue(URL);
  getNetwork.mockReset().mockRejectedValueOnce(new Error('503')).mockResolvedValue({});
  const featureKey = FeatureKey.FeaturesTxMEVProtectionBehavior;
  store.dispatch(remoteConfigActions.featureFlagUpdated({ featureKey, value: 'userSwitch' }));
  store.dispatch(walletActions.enableMEVProtectionChanged(true));
  const { result } = renderHook(() => useMevProtectionUseCase(CoinType.ETH), { wrapper: WithStore });
  // Long enough for the first rejection to arrive, but too short for the second attempt, which the
  // next 3000 ms bring.
  await act(() => vi.advanceTimersByTimeAsync(100));
  expect(result.current).toEqual({ mevBtnUiStatus: 'hidden', mevUrl: undefined });
  await act(() => vi.advanceTimersByTimeAsync(3000));
  expect(result.current).toEqual({ mevBtnUiStatus: 'visible', mevUrl: URL });
  vi.useRealTimers();
});
