import { renderHook, waitFor } from '@testing-library/react';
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
  expect(getNetwork).toHaveBeenCalledTimes(value === 'forceDisabled' ? 0 : 1);
});
