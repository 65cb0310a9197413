import { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { refreshStakes } from '@/services/refresh/stakes';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useTask } from '@/utils/hooks/useTask';

/** Bitcoin that is staked lies at the Ethereum address that has its receipt. */
function findAddresses(coinType: CoinType): string[] {
  const wallet = getWalletRepository().findOneByFilter({
    cardId: requireCurrentCardId(getStore().getState(), 'useGetStakingListUseCase'),
    coinType: coinType === CoinType.BTC86 ? CoinType.ETH : coinType,
    includeAllAddresses: false,
  });
  return wallet?.addresses.map(({ address }) => address) ?? [];
}

/** Asks a partner what somebody has there, at one address or at all of the wallet's. It shows from where it is stored. */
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
