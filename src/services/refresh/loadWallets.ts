import { useCallback } from 'react';
import { getMarketDataService } from '@/services/market/marketDataService';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { getWalletService } from '@/services/wallets/walletService';
import { useCardIdV2 } from '@/state/currentCard';
import {
  LoadingStatus,
  useDispatchWalletsLoadingStatusChanged,
  useWalletsLoadingStatus,
} from '@/state/wallet';
import { delay } from '@/utils/delay';
import { getCurExRate } from './fiatRates';
import { useLoadBalances } from './loadBalances';

type Refreshed = Pick<WalletEntity, 'coinType' | 'addresses'>;

export function useLoadWalletBalances() {
  const { loadBalances } = useLoadBalances();
  return useCallback(
    (wallets: readonly Refreshed[]) =>
      loadBalances(
        wallets.map(({ coinType, addresses }) => ({
          coinType,
          addresses: addresses.map(({ address }) => address),
        })),
      ),
    [loadBalances],
  );
}

/** Refreshes everything that the wallet list shows: balances, prices and fiat rates. */
export function useLoadWallets() {
  const loadingStatus = useWalletsLoadingStatus();
  const changeStatus = useDispatchWalletsLoadingStatusChanged();
  const loadBalances = useLoadWalletBalances();

  const loadWallets = useCallback(
    (all: Refreshed[] | undefined) => {
      if (!all) return;
      changeStatus(LoadingStatus.Loading);
      const tasks = [
        loadBalances(all),
        // A press in between is answered first.
        delay(0).then(() => getMarketDataService().getMarketData(all.map(({ coinType }) => coinType))),
        getCurExRate(),
      ];
      // If a task fails, the stored values stay.
      void Promise.allSettled(tasks).then(() => changeStatus(LoadingStatus.Finished));
    },
    [changeStatus, loadBalances],
  );
  return { loadWallets, loadingStatus };
}

export function useRefreshBalanceExcludeHiddenAddress() {
  const cardId = useCardIdV2();
  const { loadWallets, loadingStatus } = useLoadWallets();
  // No screen shows these wallets, so they are only read here.
  const refresh = useCallback(
    () =>
      loadWallets(
        cardId ? getWalletService().queryWalletsByFilter({ cardId, includeAllAddresses: false }) : [],
      ),
    [loadWallets, cardId],
  );
  return { refresh, isLoading: loadingStatus === LoadingStatus.Loading };
}
