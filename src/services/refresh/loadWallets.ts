import { useCallback } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { toBalanceInput } from '@/services/balances/balanceMappers';
import { getMarketDataService } from '@/services/market/marketDataService';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { getWalletService } from '@/services/wallets/walletService';
import { useCardIdV2 } from '@/state/currentCard';
import { selectFiatRate } from '@/state/setting';
import { getStore } from '@/state/store';
import {
  LoadingStatus,
  useDispatchWalletsLoadingStatusChanged,
  useWalletsLoadingStatus,
} from '@/state/wallet';
import { WalletModeMapper } from '@/utils/cardId';
import { delay } from '@/utils/delay';
import { getCurExRate } from './fiatRates';
import { retryBalances, useLoadBalances } from './loadBalances';

type Refreshed = Pick<WalletEntity, 'cardId' | 'coinType' | 'addresses'>;

/** For wallets of one card, which may not be open any more. */
export function useLoadWalletBalances() {
  const { loadBalances } = useLoadBalances();
  return useCallback(
    (wallets: readonly Refreshed[], cardId = wallets[0]?.cardId) =>
      loadBalances(wallets.map(toBalanceInput), cardId),
    [loadBalances],
  );
}

/** The coins whose price couldn't be fetched last time. */
const unpriced = new Set<CoinType>();

/** They count in the total, also without being on the wallet's list, which may even be empty. */
function readStaked(cardId: string | undefined): CoinType[] {
  const rows = cardId ? getDelegationRepository().queryDelegationsByFilter({ cardId }) : [];
  return rows.map(({ coinType }) => coinType);
}

/** Found to be staked since prices were last fetched. */
const findNewlyStaked = (cardId: string | undefined): CoinType[] =>
  readStaked(cardId).filter(coinType => !getCoinPriceRepository().findOneByFilter({ coinType }));

async function loadPrices(known: readonly CoinType[]): Promise<void> {
  const coinTypes = [...new Set(known)];
  if (!coinTypes.length) return;
  const outputs = await getMarketDataService().getMarketData(coinTypes);
  for (const { coinType, message } of outputs) {
    if (message) unpriced.add(coinType);
    else unpriced.delete(coinType);
  }
}

/** Fetches the prices that nobody has asked for lately, or only in vain. */
export const refreshOldPrices = (coinTypes: readonly CoinType[]): Promise<void> =>
  loadPrices(coinTypes.filter(coinType => unpriced.has(coinType) || getMarketDataService().isOld(coinType)));

/** Fetches the prices and fiat rates that the last refresh has missed. Never rejects. */
export async function retryPrices(cardId: string | undefined): Promise<void> {
  const missed = [...unpriced, ...findNewlyStaked(cardId)];
  // Whoever asks meanwhile doesn't ask for them, too.
  unpriced.clear();
  const walletMode = WalletModeMapper.mapFromCardId(cardId);
  const hasRate = selectFiatRate(getStore().getState(), walletMode) !== undefined;
  await Promise.allSettled([loadPrices(missed), hasRate || getCurExRate()]);
}

/** Fetches all that the last refresh has missed. Never rejects. */
export const retryMissed = (cardId: string | undefined): Promise<unknown> =>
  Promise.all([cardId && retryBalances(cardId), retryPrices(cardId)]);

/** An earlier refresh doesn't know the coins that were added since, nor the wallet that was opened. So its end tells nothing. */
let newest: unknown;

/** Refreshes everything that the wallet list shows: balances, prices and fiat rates. */
export function useLoadWallets() {
  const loadingStatus = useWalletsLoadingStatus();
  const changeStatus = useDispatchWalletsLoadingStatusChanged();
  const loadBalances = useLoadWalletBalances();

  const loadWallets = useCallback(
    (all: Refreshed[] | undefined, cardId: string | undefined) => {
      if (!all) return;
      changeStatus(LoadingStatus.Loading);
      const balances = loadBalances(all, cardId);
      const tasks = [
        balances.then(() => loadPrices(findNewlyStaked(cardId))),
        // A press in between is answered first.
        delay(0).then(() => loadPrices([...all.map(({ coinType }) => coinType), ...readStaked(cardId)])),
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
        cardId,
      ),
    [loadWallets, cardId],
  );
  return { refresh, isLoading: loadingStatus === LoadingStatus.Loading };
}
