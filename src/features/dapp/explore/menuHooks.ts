/*
 * Connects the static menu to the current wallet and decides what a press leads to. The two menu
 * hooks rebuild their lists when the wallet mode, card flow or navigation changes. A pressed item
 * goes to onSelectedItem, which either shows the introduction first or checks the requirements
 * right away. The check itself comes from useCheckSupportedCoin and is passed in, so that the page
 * which draws the alert also holds its state.
 */
import { useMemo, useRef, useState } from 'react';
import { isERC20, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useIsGuestUseCase } from '@/features/guest/guestContext';
import type { RootNavigationProp } from '@/features/navigation/hooks';
import { getSymbol } from '@/services/coins/coinLookup';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useCheckIsRecoveredCoinType } from '@/services/wallets/walletHooks';
import { useQDFlowType } from '@/state/currentCard';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import {
  type ExplorerMenuItem,
  ExplorerMenuKey,
  getFixedRecommendItems,
  getFixedWeb3Items,
} from './explorerMenu';
import { useShowRecommendServiceDesModal } from './recommendService/recommendServiceContext';

export function useGetExplorerRecommendMenu(navigation?: RootNavigationProp): ExplorerMenuItem[] {
  const walletMode = useWalletMode();
  const flowType = useQDFlowType();
  return useMemo(
    () => getFixedRecommendItems(walletMode, navigation, flowType),
    [walletMode, navigation, flowType],
  );
}

export function useGetExplorerWeb3Menu(navigation?: RootNavigationProp): ExplorerMenuItem[] {
  const walletMode = useWalletMode();
  return useMemo(() => getFixedWeb3Items(walletMode, navigation), [walletMode, navigation]);
}

/** Several chains have a coin named ETH, so use the chain's name instead. */
const nameNeeded = (coinType: CoinType): string =>
  isToken(coinType)
    ? getSymbol(coinType) + (isERC20(coinType) ? ' (ERC-20)' : '')
    : CoinUtils.getCoinNameByCoinType(coinType);

/**
 * Besides answering, the check may show an alert, so it should run only when the user really wants
 * to open the item.
 */
export type CheckSupportedCoin = (item: ExplorerMenuItem) => boolean;

/** Checks whether the wallet has a coin that the service needs. If not, an alert suggests some. */
export function useCheckSupportedCoin() {
  const { isGuest, showRecoveredAlert } = useIsGuestUseCase();
  const isRecovered = useCheckIsRecoveredCoinType();
  const [isAlertVisible, setIsAlertVisible] = useState(false);
  // A ref is enough, because the text is written just before setIsAlertVisible causes the render
  // that shows it.
  const supportedCoinSymbolsString = useRef('');
  const checkSupportedCoin: CheckSupportedCoin = item => {
    const { shouldCheckWalletRecovered, shouldCheckCoinTypes = [] } = item;
    // Guests are handled first, so they are asked to set up a wallet rather than to add coins.
    if (shouldCheckWalletRecovered && isGuest) {
      showRecoveredAlert?.();
      return false;
    }
    // An empty list means no requirement. It needs its own test, because `some` returns false for
    // an empty array.
    const isSupported = !shouldCheckCoinTypes.length || shouldCheckCoinTypes.some(isRecovered);
    if (!isSupported)
      supportedCoinSymbolsString.current = (item.displayShouldCheckCoinTypes ?? shouldCheckCoinTypes)
        .map(nameNeeded)
        .join(' / ');
    // Also called on success, which clears an alert left from an earlier item.
    setIsAlertVisible(!isSupported);
    return isSupported;
  };
  return { checkSupportedCoin, isAlertVisible, setIsAlertVisible, supportedCoinSymbolsString };
}

/** Services with an introduction before they open. */
const EXPLAINED: readonly ExplorerMenuKey[] = [
  ExplorerMenuKey.BRIDGE_XYZ,
  ExplorerMenuKey.PERP_CONTRACT,
  ExplorerMenuKey.EVM_CROSS_BRIDGE,
];

export function useIntroModalVisibleUseCase({
  checkSupportedCoin,
}: {
  checkSupportedCoin: CheckSupportedCoin;
}) {
  const showRecommendServiceDesModal = useShowRecommendServiceDesModal();
  return {
    onSelectedItem(item: ExplorerMenuItem): void {
      // The check travels along unevaluated and runs after the user continues, so the introduction
      // can be read without a suitable wallet.
      if (EXPLAINED.includes(item.key)) showRecommendServiceDesModal(item, checkSupportedCoin);
      else if (checkSupportedCoin(item)) item.onItemClicked(item);
    },
  };
}
