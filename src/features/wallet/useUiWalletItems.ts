import { useMemo } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { getNetworkChips } from '@/coins/featureCoins';
import { useSortedCoinTypes, useSortType } from '@/database/cards/cardHooks';
import { resolveCoinSortType } from '@/database/cards/cardV2';
import { useCustomEvmCoinTypes } from '@/services/coins/customEvmService';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { type UiWalletItem, UiWalletMapper } from '@/services/wallets/walletRows';
import { useQDFlowType } from '@/state/currentCard';
import { useFiatRate } from '@/ui/numbers/useFiatRate';

/** The networks in the order of the "add coin" page, followed by custom networks. */
export function useBlockchainSortChainOrder(): CoinType[] {
  const flowType = useQDFlowType();
  const customEvms = useCustomEvmCoinTypes();
  return useMemo(() => [...getNetworkChips(flowType), ...customEvms], [flowType, customEvms]);
}

/** The rows of the current card in the user's order. Undefined until the card's data are loaded. */
export function useMemoUiWalletItems(wallets: WalletEntity[] | undefined): UiWalletItem[] | undefined {
  const fiatRate = useFiatRate();
  const savedSortType = useSortType();
  const sortedCoinTypes = useSortedCoinTypes();
  const chainOrder = useBlockchainSortChainOrder();
  return useMemo(() => {
    if (!wallets || !sortedCoinTypes) return undefined;
    const sortType = resolveCoinSortType(savedSortType, sortedCoinTypes);
    return UiWalletMapper.mapWallets({ wallets, fiatRate, sortType, sortedCoinTypes, chainOrder });
  }, [wallets, fiatRate, savedSortType, sortedCoinTypes, chainOrder]);
}
