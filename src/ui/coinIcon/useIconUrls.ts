/*
 * Reads both icon addresses of a coin from the store and passes `store.subscribe` along, so that a
 * new flag version or a newly stored icon can reach the component.
 */
import { useCallback } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { FeatureKey, selectFeatureFlag } from '@/state/remoteConfig';
import { store } from '@/state/store';
import { selectWalletState } from '@/state/wallet';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';
import { WalletIconUtils } from './WalletIconUtils';

interface IconUrls {
  /** The icon on our server. */
  repositoryUrl: string;
  /** The icon that was stored with the token. */
  storedUrl: string | undefined;
}

export function useIconUrls(coinType: CoinType): IconUrls {
  return useSubscribedValue(
    useCallback(() => {
      const state = store.getState();
      // A flag that is missing or isn't a number gives version 0, because `NaN || 0` is 0. The
      // text "7" gives 7.
      const version = Number(selectFeatureFlag(state, FeatureKey.AssetsRepoVersion)) || 0;
      return {
        repositoryUrl: WalletIconUtils.getWalletIconUrl(coinType, version),
        storedUrl: selectWalletState(state).IconUrls[coinType],
      };
    }, [coinType]),
    store.subscribe,
  );
}
