import type { CoinBalance } from 'card/services/commandManager';
import { useCallback } from 'react';
import { useLoadWalletBalances } from '@/services/refresh/loadWallets';
import { getWalletService } from '@/services/wallets/walletService';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { UpdateCardBalancesUtils } from './updateCardBalances';

/** Today's balances of what the current card shows; those that are known where the backend is silent. */
export function useLoadBalancesForUpdatingCardBalances(): () => Promise<CoinBalance[]> {
  const loadBalances = useLoadWalletBalances();
  return useCallback(async () => {
    const cardId = requireCurrentCardId(getStore().getState(), 'useLoadBalancesForUpdatingCardBalances');
    const readWallets = () => getWalletService().queryWalletsByFilter({ cardId, includeAllAddresses: false });
    await loadBalances(UpdateCardBalancesUtils.filterSupportedWalletEntites(readWallets()));
    return UpdateCardBalancesUtils.mapUpdateBalanceInputsFromWalletEntities(readWallets());
  }, [loadBalances]);
}
