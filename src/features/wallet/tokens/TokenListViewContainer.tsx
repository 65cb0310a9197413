/*
 * Decides what the wallet list shows and where its presses lead. A wallet that isn't recovered
 * gets the ways to set one up, a recovered one without coins gets the empty view, and otherwise
 * the loading element or the coins appear. Another feature's list takes their place only if the
 * wallet is recovered. `TokenListView` hides the coins whenever it gets an `emptyElement`, so
 * `loadingElement` has to be undefined once they are to be seen.
 */
import type { ReactElement } from 'react';
import { useCallback } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useWalletAnnouncements } from '@/features/banners/useWalletAnnouncements';
import { WalletBannerListView } from '@/features/banners/WalletBannerListView';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useIsRecoveredWallet } from '@/features/pageActions/useCheckWallet';
import { useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import { trackEnteredViewEvent } from '@/services/tracking/enteredEvents';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import type { UiWalletItem } from '@/services/wallets/walletRows';
import type { PullToRefreshProps } from '@/ui/list/PullToRefreshLayout';
import { useFiatSymbolByWalletMode } from '@/ui/numbers/useFiatSymbol';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { RouteName } from '@/utils/routeName.table';
import { AddCoinHintLink, TokenListHeaderContainer } from '../notices/TokenListHeaderContainer';
import type { ShownTab } from '../tabs/WalletTabSource';
import type { OnPressAddress } from './AddressList';
import { EmptyWalletView } from './EmptyWalletView';
import { useNonRecoveredComponent } from './NonRecoveredView';
import { TokenListView } from './TokenListView';

/** The reason why there are no coins to show. */
enum WalletViewEmptyState {
  Empty = 'Empty',
  NonRecovered = 'NonRecovered',
}

interface Props extends PullToRefreshProps {
  /** Coins that the app will stop supporting. */
  deprecatedCoins?: readonly { coinType: CoinType }[];
  walletItems: readonly UiWalletItem[];
  /**
   * Given apart from `walletItems`, whose length isn't looked at here. It has no effect until the
   * wallet is recovered.
   */
  isEmptyWallet: boolean;
  /**
   * Called from the warning about deprecated coins and also by a press on such a coin.
   */
  onPressKnowMore: () => void;
  /** The part above the tabs. It scrolls with the coins. */
  pageHeader: ReactElement;
  /** The current tab's list, if it isn't the coins. */
  shownTab?: ShownTab;
  /** Shown until the first balances are known. */
  loadingElement?: ReactElement;
  /**
   * This and `getHeaderHeight` reach `TokenListView` within the rest props, although those are
   * named `pullToRefresh`.
   */
  onScroll: (offsetY: number) => void;
  getHeaderHeight: () => number;
}

/** The list of coins, the ways to set up a wallet, or the list of another feature's tab. */
export function TokenListViewContainer({
  deprecatedCoins,
  walletItems,
  isEmptyWallet,
  onPressKnowMore,
  pageHeader,
  shownTab,
  loadingElement,
  ...pullToRefresh
}: Props) {
  const walletMode = useWalletMode();
  const fiatSymbol = useFiatSymbolByWalletMode(walletMode);
  const isRecovered = useIsRecoveredWallet();
  const NonRecoveredComponent = useNonRecoveredComponent(walletMode);
  const { navigateToManage } = useWalletPageActions();
  const navigation = useRootNavigation();
  const announcements = useWalletAnnouncements();
  const addBackup = () => {
    // Goes first so that the settings lie below the backup page, and going back leads to them.
    navigation.navigate(RouteName.CARD_SETTINGS);
    navigation.navigate(RouteName.ADD_BACKUP_CARD);
  };

  // Must stay the same function between renders: `TokenListView` builds its row renderer from it,
  // and the memoized rows receive it as a prop.
  const openToken: OnPressAddress = useCallback(
    (coinType, symbol, addressIndex) => {
      trackEnteredViewEvent({
        eventName: EnteredEventName.WALLET_ASSET_LIST_ENTER_TOKEN,
        currentRouteName: RouteName.WALLET,
        toRouteName: RouteName.TOKEN_PAGE,
        extraProperties: { network: getEventNetworkByCoinType(coinType), symbol },
      });
      navigation.navigate(RouteName.TOKEN_PAGE, { coinType, addressIndex });
    },
    [navigation],
  );

  // Recovery is checked first, so `isEmptyWallet` can't hide the ways to set up a wallet. With
  // coins the result is false, which `!emptyState` relies on below; both enum values are truthy.
  const emptyState = isRecovered
    ? isEmptyWallet && WalletViewEmptyState.Empty
    : WalletViewEmptyState.NonRecovered;
  const emptyElement =
    emptyState === WalletViewEmptyState.NonRecovered ? (
      <NonRecoveredComponent />
    ) : emptyState === WalletViewEmptyState.Empty ? (
      <EmptyWalletView onPressManage={() => navigateToManage()} />
    ) : (
      loadingElement
    );
  // Shared by the notices above the coins and the link below them. Both also appear next to
  // `loadingElement`, since `emptyState` is false then.
  const notices = {
    deprecatedCoins,
    onPressSunsetWarningKnowMore: onPressKnowMore,
    onPressAddBackup: addBackup,
    onPressAddCoin: () => navigation.navigate(RouteName.ADD_COIN_TOKENS),
  };

  // The header is drawn on every tab, so its notices need the check for `shownTab`. The footer
  // does without, because `TokenListView` uses it only when no other list is shown.
  return (
    <TokenListView
      {...pullToRefresh}
      walletItems={walletItems}
      shownTab={isRecovered ? shownTab : undefined}
      emptyElement={emptyElement}
      fiatSymbol={fiatSymbol}
      onPressAddress={openToken}
      onPressDeprecatedCoin={onPressKnowMore}
      footerElement={
        <>
          {!emptyState && <AddCoinHintLink {...notices} />}
          <WalletBannerListView {...announcements} />
        </>
      }
      headerElement={
        <>
          {pageHeader}
          {!emptyState && !shownTab && <TokenListHeaderContainer {...notices} />}
        </>
      }
    />
  );
}
