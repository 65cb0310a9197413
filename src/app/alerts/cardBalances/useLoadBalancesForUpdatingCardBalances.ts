/*
 * Returns a function that refreshes the balances of the current card's wallets and then reads them
 * for display on the card. The results don't come from the refresh call itself: the wallets are
 * queried again after it, and the stale flag is taken from the state.
 */
import type { CoinBalance } from 'card/services/commandManager';
import { useCallback } from 'react';
import { useLoadWalletBalances } from '@/services/refresh/loadWallets';
import { getWalletService } from '@/services/wallets/walletService';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { UpdateCardBalancesUtils } from './updateCardBalances';

interface CardBalances {
  cardId: string;
  /** What the card is to show; undefined if one of them is unknown. */
  balances: CoinBalance[] | undefined;
  /** The backend didn't respond: these are the last known balances. */
  areStale: boolean;
}

export function useLoadBalancesForUpdatingCardBalances(): () => Promise<CardBalances> {
  const loadBalances = useLoadWalletBalances();
  // The ID is taken once, before the waiting, so both queries and the result concern the same
  // card.
  return useCallback(async () => {
    const cardId = requireCurrentCardId(getStore().getState(), 'useLoadBalancesForUpdatingCardBalances');
    // Runs twice: first to find the wallets to refresh, then to get their new balances. Reusing
    // the first result could give the old ones.
    const readWallets = () => getWalletService().queryWalletsByFilter({ cardId, includeAllAddresses: false });
    // Only coins that the card can show are refreshed, so other wallets cost no request here.
    await loadBalances(UpdateCardBalancesUtils.filterSupportedWalletEntites(readWallets()));
    const wallets = readWallets();
    return {
      cardId,
      balances: UpdateCardBalancesUtils.isAnyUnknown(wallets)
        ? undefined
        : UpdateCardBalancesUtils.mapUpdateBalanceInputsFromWalletEntities(wallets),
      areStale: getStore().getState().domain.wallet.areBalancesStale === true,
    };
  }, [loadBalances]);
}
