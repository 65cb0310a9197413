/** The history filter of each wallet. */
import { useEffect, useMemo } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { useCardIdV2 } from '@/state/currentCard';
import { type HistoryFilterOptions, historyActions } from '@/state/history';
import { useTypedSelector } from '@/state/hooks';
import { getStore } from '@/state/store';
import { isDeepEqual } from '@/utils/objects';

/**
 * One shared array, so that the hooks return the same object in each render while there is no
 * filter. A new one each time would look like a change to whoever depends on it.
 */
const NO_COINS: CoinType[] = [];

/**
 * Reads the current state without subscribing, for functions and effects that run outside of
 * rendering.
 */
const storedOf = (cardId: string): HistoryFilterOptions | undefined =>
  getStore().getState().domain.history.filterOptions[cardId];

/**
 * Subscribes to the filter of the current card. Undefined stands for no card as well as for a card
 * without a stored filter.
 */
export function useHistoryFilterOptionByCardId(): HistoryFilterOptions | undefined {
  const cardId = useCardIdV2();
  return useTypedSelector(state => (cardId ? state.domain.history.filterOptions[cardId] : undefined));
}

/** Only stores a filter that has changed. */
export function changeHistoryFilter(cardId: string, filterOptions: HistoryFilterOptions): void {
  // Compared by content, because callers such as the effect below build a new object each time.
  // The same coins again then cause no dispatch and no render.
  if (!isDeepEqual(storedOf(cardId), filterOptions))
    getStore().dispatch(historyActions.historyFilterOptionChange({ cardId, filterOptions }));
}

/**
 * Stores an empty object instead of removing the entry. Both are read as “all coins” by
 * useFilteredCoinTypes.
 */
export const resetHistoryFilter = (cardId: string): void => {
  getStore().dispatch(historyActions.historyFilterOptionChange({ cardId, filterOptions: {} }));
};

/** Empty means all coins. */
export function useFilteredCoinTypes(): CoinType[] {
  const coinTypes = useHistoryFilterOptionByCardId()?.coinTypes;
  return coinTypes?.length ? coinTypes : NO_COINS;
}

export const useEnabledWalletEntities = (): WalletEntity[] =>
  useCurrentWalletsByFilter({ walletEnabled: true, includeAllAddresses: true });

/** For tracking, such as "ethereum_USDT". */
export const getNetworkSymbolsForTracking = (
  wallets: readonly Pick<WalletEntity, 'coinType' | 'symbol'>[] = [],
  coinTypes: readonly CoinType[] = [],
): string[] =>
  wallets
    .filter(({ coinType }) => !coinTypes.length || coinTypes.includes(coinType))
    .map(({ coinType, symbol }) => `${getEventNetworkByCoinType(coinType)}_${symbol}`);

/** Removes hidden and deleted coins from the filter. If none are left, there is no filter. */
export function useUpdateFilterOptionsByWalletEntitiesEffect(): void {
  const cardId = useCardIdV2();
  const wallets = useEnabledWalletEntities();
  // Kept while the wallets are the same, so the effect below doesn't run after each render.
  const enabled = useMemo(() => new Set(wallets.map(({ coinType }) => coinType)), [wallets]);
  useEffect(() => {
    if (!cardId) return;
    // A filter of ETH and BTC becomes ETH once BTC is hidden. If it was BTC alone, nothing is left
    // and the filter is reset; otherwise the page would stay empty for a coin that can't be chosen
    // any more. The reset only happens if there were coins in the filter, so an empty one isn't
    // stored again.
    const left = (storedOf(cardId)?.coinTypes ?? NO_COINS).filter(coinType => enabled.has(coinType));
    if (left.length) changeHistoryFilter(cardId, { coinTypes: left });
    else if (storedOf(cardId)?.coinTypes?.length) resetHistoryFilter(cardId);
  }, [cardId, enabled]);
}
