import { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { refreshStakes } from '@/services/refresh/stakes';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useTask } from '@/utils/hooks/useTask';

/** Staked Bitcoin is stored under the Ethereum address that holds its receipt token. */
function findAddresses(coinType: CoinType): string[] {
  const wallet = getWalletRepository().findOneByFilter({
    cardId: requireCurrentCardId(getStore().getState(), 'useGetStakingListUseCase'),
    coinType: coinType === CoinType.BTC86 ? CoinType.ETH : coinType,
    includeAllAddresses: false,
  });
  return wallet?.addresses.map(({ address }) => address) ?? [];
}

/** Fetches and stores the positions with a partner, for one address or all addresses of the wallet. */
export function useGetStakingListUseCase(coinType: CoinType) {
  const { fetch, loading, error } = useTask(async (address?: string) => {
    try {
      const addresses = address ? [address] : findAddresses(coinType);
      await refreshStakes({ delegationRequests: [{ coinType, addresses }], shouldThrowError: true });
      return true;
    } catch (cause) {
      console.warn('useGetStakingListUseCase.fetchAll error: ', cause);
      throw cause;
    }
  });
  return { fetchStakingList: fetch, isLoading: loading, error };
}
