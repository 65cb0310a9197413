import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { filterDeprecatedCoinTypes } from '@/coins/deprecation';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import type { UiWalletItem } from '@/services/wallets/walletRows';
import { useSelectTabs } from '@/ui/tabs/useSelectTabs';
import { useTabItems, WalletTab } from '@/ui/tabs/useTabItems';
import { edge } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';
import { CTAStackView } from '../actions/CTAStackView';
import { useIsRecoveredWallet } from '../actions/useCheckWallet';
import { useHasPage, useWalletPageActions } from '../actions/useWalletPageActions';
import { DeprecatedCoinListView } from '../notices/DeprecatedCoinListView';
import { TokenListViewContainer } from '../tokens/TokenListViewContainer';
import { TotalAssetsContainer } from '../totals/TotalAssetsContainer';
import { useMemoUiWalletItems } from '../useUiWalletItems';
import { CoinsSkeleton, TotalSkeleton } from './HomeSkeleton';
import { StaleNotice } from './StaleNotice';
import { SwitchWalletHeaderContainer } from './SwitchWalletHeader';
import { TabBarContainer } from './TabBarContainer';
import { useRefreshWallet } from './useRefreshWallet';
import { TRACKED_TABS, useTrackWalletEventsEffect } from './useTrackWalletEvents';
import { useWalletScreenContext } from './WalletScreenProvider';

const NONE: UiWalletItem[] = [];

/** All that the home is made of. */
export function WalletMainViewContainer() {
  const wallets = useCurrentWalletsByFilter({ walletEnabled: true, includeAllAddresses: false });
  const walletItems = useMemoUiWalletItems(wallets) ?? NONE;
  const deprecatedCoins = useMemo(() => filterDeprecatedCoinTypes(walletItems), [walletItems]);
  const [isDeprecatedListShown, setIsDeprecatedListShown] = useState(false);
  const showDeprecatedList = useCallback(() => setIsDeprecatedListShown(true), []);

  const { isLoading, isRefreshing, isUnknown, onRefresh } = useRefreshWallet(wallets);
  const isRecovered = useIsRecoveredWallet();
  const hasPage = useHasPage();
  const { navigateToManage, navigateToNotificationCenter } = useWalletPageActions();

  const { selectTab } = useWalletScreenContext();
  const { setTrackingEventTab } = useTrackWalletEventsEffect();
  const tabs = useTabItems(false);
  const { tabIndex, onTabChanged } = useSelectTabs({
    tabs,
    onTabPressed: key => {
      selectTab(key as WalletTab);
      setTrackingEventTab(TRACKED_TABS[key as WalletTab]);
    },
  });

  const pageHeader = (
    <>
      <View style={styles.totals}>{isUnknown ? <TotalSkeleton /> : <TotalAssetsContainer />}</View>
      <CTAStackView />
      <TabBarContainer
        tabs={tabs}
        tabIndex={tabIndex}
        onTabChanged={onTabChanged}
        onPressManage={hasPage(RouteName.MANAGE_LIST) ? { [WalletTab.Wallet]: () => navigateToManage() } : {}}
      />
    </>
  );

  return (
    <View style={styles.screen}>
      <SwitchWalletHeaderContainer
        onPressNotify={
          hasPage(RouteName.NOTIFICATION_CENTER) ? () => navigateToNotificationCenter() : undefined
        }
        onRefresh={isRecovered ? onRefresh : undefined}
        isRefreshing={isRefreshing}
      />
      {isRecovered && <StaleNotice isLoading={isLoading} onRetry={onRefresh} />}
      <TokenListViewContainer
        deprecatedCoins={deprecatedCoins}
        walletItems={walletItems}
        isEmptyWallet={!walletItems.length}
        onPressKnowMore={showDeprecatedList}
        pageHeader={pageHeader}
        loadingElement={isUnknown ? <CoinsSkeleton count={walletItems.length} /> : undefined}
        onRefresh={onRefresh}
        refreshing={isRefreshing}
      />
      <DeprecatedCoinListView
        walletItems={deprecatedCoins}
        showDeprecatedDescription={isDeprecatedListShown}
        setShowDeprecatedDescription={setIsDeprecatedListShown}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  totals: { paddingHorizontal: edge.text, paddingTop: 12 },
});
