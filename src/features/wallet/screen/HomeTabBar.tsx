/*
 * Builds the tabs of the wallet page and passes a choice on to the screen's context and to
 * tracking. The coins come first, followed by the tabs that the context adds. What is focused
 * lives in the context, so useHomeTabs keeps no state of its own.
 */
import { useMemo } from 'react';
import { useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import { useTabItems, WalletTab } from '@/ui/tabs/useTabItems';
import { TabBarContainer } from './TabBarContainer';
import { TRACKED_TABS, type TrackingEventTab } from './WalletEventsTracker';
import { useWalletScreenContext } from './WalletScreenProvider';

const COINS = { key: WalletTab.Wallet, nameKey: 'wallet_listTab_crypto' } as const;

/** The tabs of the wallet page, and the function that selects one. */
export function useHomeTabs(setTrackingEventTab: (tab: TrackingEventTab) => void) {
  const { addedTabs, focusedTab, selectTab } = useWalletScreenContext();
  const tabs = useTabItems(useMemo(() => [COINS, ...addedTabs], [addedTabs]));
  // -1 if the focused tab isn't among the tabs.
  const tabIndex = tabs.findIndex(({ key }) => key === focusedTab);
  const chooseTab = (key: string | undefined) => {
    // Pressing the focused tab again does nothing, so it isn't tracked twice.
    if (!key || key === focusedTab) return;
    selectTab(key as WalletTab);
    setTrackingEventTab(TRACKED_TABS[key as WalletTab]);
  };
  return { tabs, tabIndex, chooseTab };
}

export interface HomeTabBarProps {
  /** Opens the settings of another feature's tab. */
  onPressManageTab?: () => void;
  setTrackingEventTab: (tab: TrackingEventTab) => void;
}

export function HomeTabBar({ onPressManageTab, setTrackingEventTab }: HomeTabBarProps) {
  // The manage button follows the drawn tab, not the focused one: on the coins it opens their
  // management, elsewhere it calls onPressManageTab.
  const { drawnTab } = useWalletScreenContext();
  const { tabs, tabIndex, chooseTab } = useHomeTabs(setTrackingEventTab);
  const { navigateToManage } = useWalletPageActions();
  return (
    <TabBarContainer
      tabs={tabs}
      tabIndex={tabIndex}
      onTabChanged={chooseTab}
      onPressManage={drawnTab === WalletTab.Wallet ? () => navigateToManage() : onPressManageTab}
    />
  );
}
