import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PromotionBannerContainer } from '@/features/banners/PromotionBannerContainer';
import { WalletAnnouncementsContainer } from '@/features/banners/WalletAnnouncementsContainer';
import { useHasPage, useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import { useSelectTabs } from '@/ui/tabs/useSelectTabs';
import { useTabItems, WalletTab } from '@/ui/tabs/useTabItems';
import { edge, space } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';
import { CTAStackView } from '../actions/CTAStackView';
import { TotalAssetsContainer } from '../totals/TotalAssetsContainer';
import { TotalSkeleton } from './HomeSkeleton';
import { TabBarContainer } from './TabBarContainer';
import { TRACKED_TABS, type TrackingEventTab } from './WalletEventsTracker';
import { useWalletScreenContext } from './WalletScreenProvider';

interface Props {
  isUnknown: boolean;
  setTrackingEventTab: (tab: TrackingEventTab) => void;
}

/** What scrolls above the list of each tab. It draws itself anew only for what it shows. */
export const WalletPageHeader = memo(function WalletPageHeader({ isUnknown, setTrackingEventTab }: Props) {
  const { selectTab } = useWalletScreenContext();
  const tabs = useTabItems(false);
  const { tabIndex, onTabChanged } = useSelectTabs({
    tabs,
    onTabPressed: key => {
      selectTab(key as WalletTab);
      setTrackingEventTab(TRACKED_TABS[key as WalletTab]);
    },
  });
  const hasPage = useHasPage();
  const { navigateToManage } = useWalletPageActions();
  const onPressManage = useMemo(
    () => (hasPage(RouteName.MANAGE_LIST) ? { [WalletTab.Wallet]: () => navigateToManage() } : {}),
    [hasPage, navigateToManage],
  );
  return (
    <>
      <View style={styles.totals}>{isUnknown ? <TotalSkeleton /> : <TotalAssetsContainer />}</View>
      <CTAStackView />
      <PromotionBannerContainer />
      <WalletAnnouncementsContainer />
      <TabBarContainer
        tabs={tabs}
        tabIndex={tabIndex}
        onTabChanged={onTabChanged}
        onPressManage={onPressManage}
      />
    </>
  );
});

const styles = StyleSheet.create({ totals: { paddingHorizontal: edge.text, paddingTop: space.s } });
