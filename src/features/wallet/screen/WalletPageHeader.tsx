import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PromotionBannerContainer } from '@/features/banners/PromotionBannerContainer';
import { WalletAnnouncementsContainer } from '@/features/banners/WalletAnnouncementsContainer';
import { useHasPage, useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import { useIsAddCoinHintVisible } from '@/services/wallets/addCoinHint';
import { useCardIdV2 } from '@/state/currentCard';
import { useSelectTabs } from '@/ui/tabs/useSelectTabs';
import { useTabItems, WalletTab } from '@/ui/tabs/useTabItems';
import { edge, space } from '@/ui/theme/scale';
import { useFreeOfToasts } from '@/ui/toast/titlePlace';
import { RouteName } from '@/utils/routeName.table';
import { CTAStackView } from '../actions/CTAStackView';
import { TotalAssetsContainer } from '../totals/TotalAssetsContainer';
import { TotalSkeleton } from './HomeSkeleton';
import { TabBarContainer } from './TabBarContainer';
import { TRACKED_TABS, type TrackingEventTab } from './WalletEventsTracker';
import { useWalletScreenContext } from './WalletScreenProvider';

interface Props {
  isUnknown: boolean;
  /** How the list of another feature's tab is managed. */
  onPressManageTab?: () => void;
  setTrackingEventTab: (tab: TrackingEventTab) => void;
}

const COINS = { key: WalletTab.Wallet, nameKey: 'wallet_listTab_crypto' } as const;

/** What scrolls above the list of each tab. It draws itself anew only for what it shows. */
export const WalletPageHeader = memo(function WalletPageHeader({
  isUnknown,
  onPressManageTab,
  setTrackingEventTab,
}: Props) {
  const { addedTabs, focusedTab, selectTab } = useWalletScreenContext();
  const tabs = useTabItems(useMemo(() => [COINS, ...addedTabs], [addedTabs]));
  const { tabIndex, onTabChanged } = useSelectTabs({
    tabs,
    onTabPressed: key => {
      selectTab(key as WalletTab);
      setTrackingEventTab(TRACKED_TABS[key as WalletTab]);
    },
  });
  const isHintDue = useIsAddCoinHintVisible(useCardIdV2());
  const hasPage = useHasPage();
  const { navigateToManage } = useWalletPageActions();
  const manageCoins = hasPage(RouteName.MANAGE_LIST) ? () => navigateToManage() : undefined;
  return (
    <>
      <View {...useFreeOfToasts()} style={styles.totals}>
        {isUnknown ? <TotalSkeleton /> : <TotalAssetsContainer />}
      </View>
      <CTAStackView />
      <PromotionBannerContainer />
      {/* The coins come after both: one invitation at a time. */}
      {!isHintDue && <WalletAnnouncementsContainer />}
      <TabBarContainer
        tabs={tabs}
        tabIndex={tabIndex}
        onTabChanged={onTabChanged}
        onPressManage={focusedTab === WalletTab.Wallet ? manageCoins : onPressManageTab}
      />
    </>
  );
});

const styles = StyleSheet.create({ totals: { paddingHorizontal: edge.text, paddingTop: space.s } });
