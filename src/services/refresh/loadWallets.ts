import { useCallback } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { toBalanceInput } from '@/services/balances/balanceMappers';
import { getMarketDataService } from '@/services/market/marketDataService';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { getWalletService } from '@/services/wallets/walletService';
import { selectCurrentCardId, selectWalletMode, useCardIdV2 } from '@/state/currentCard';
import { selectFiatRate } from '@/state/setting';
import { getStore } from '@/state/store';
import {
  LoadingStatus,
  useDispatchWalletsLoadingStatusChanged,
  useWalletsLoadingStatus,
} from '@/state/wallet';
import { delay } from '@/utils/delay';
import { getCurExRate } from './fiatRates';
import { retryBalances, useLoadBalances } from './loadBalances';

type Refreshed = Pick<WalletEntity, 'cardId' | 'coinType' | 'addresses'>;

/** For wallets of one card, which may not be open any more. */
export function useLoadWalletBalances() {
  const { loadBalances } = useLoadBalances();
  return useCallback(
    (wallets: readonly Refreshed[]) => loadBalances(wallets.map(toBalanceInput), wallets[0]?.cardId),
    [loadBalances],
  );
}

/** The coins whose price couldn't be fetched last time. */
const unpriced = new Set<CoinType>();

/** They count in the total, also without being on the wallet's list. */
function readStaked(): CoinType[] {
  const cardId = selectCurrentCardId(getStore().getState());
  const rows = cardId ? getDelegationRepository().queryDelegationsByFilter({ cardId }) : [];
  return rows.map(({ coinType }) => coinType);
}

/** Found to be staked since prices were last fetched. */
const findNewlyStaked = (): CoinType[] =>
  readStaked().filter(coinType => !getCoinPriceRepository().findOneByFilter({ coinType }));

async function loadPrices(known: readonly CoinType[]): Promise<void> {
  const coinTypes = [...new Set(known)];
  if (!coinTypes.length) return;
  const outputs = await getMarketDataService().getMarketData(coinTypes);
  for (const { coinType, message } of outputs) {
    if (message) unpriced.add(coinType);
    else unpriced.delete(coinType);
  }
}

/** Fetches the prices and fiat rates that the last refresh has missed. Never rejects. */
export async function retryPrices(): Promise<void> {
  const missed = [...unpriced, ...findNewlyStaked()];
  // Whoever asks meanwhile doesn't ask for them, too.
  unpriced.clear();
  const state = getStore().getState();
  const hasRate = selectFiatRate(state, selectWalletMode(state)) !== undefined;
  await Promise.allSettled([loadPrices(missed), hasRate || getCurExRate()]);
}

/** Fetches all that the last refresh has missed. Never rejects. */
export const retryMissed = (): Promise<unknown> => Promise.all([retryBalances(), retryPrices()]);

/** An earlier refresh doesn't know the coins that were added since, nor the wallet that was opened. So its end tells nothing. */
let newest: unknown;

/** Refreshes everything that the wallet list shows: balances, prices and fiat rates. */
export function useLoadWallets() {
  const loadingStatus = useWalletsLoadingStatus();
  const changeStatus = useDispatchWalletsLoadingStatusChanged();
  const loadBalances = useLoadWalletBalances();

  const loadWallets = useCallback(
    (all: Refreshed[] | undefined) => {
      if (!all) return;
      changeStatus(LoadingStatus.Loading);
      const balances = loadBalances(all);
      const tasks = [
        balances.then(() => loadPrices(findNewlyStaked())),
        // A press in between is answered first.
        delay(0).then(() => loadPrices([...all.map(({ coinType }) => coinType), ...readStaked()])),
        getCurExRate(),
      ];
      newest = tasks;
      // If a task fails, the stored values stay.
      void Promise.allSettled(tasks).then(() => newest === tasks && changeStatus(LoadingStatus.Finished));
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
