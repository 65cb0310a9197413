import { useEffect, useState } from 'react';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { trackViewedEvent } from '@/services/tracking/pages';
import { useRouteState } from '@/state/route';
import { useScreenFocusEffect } from '@/ui/hooks/screenFocus';
import { WalletTab } from '@/ui/tabs/useTabItems';
import { RouteName } from '@/utils/routeName.table';

/** The names of the tabs in tracking. */
export enum TrackingEventTab {
  Crypto = 'crypto',
  NFT = 'nft',
  Earning = 'earning',
}

export const TRACKED_TABS: Record<WalletTab, TrackingEventTab> = {
  [WalletTab.Wallet]: TrackingEventTab.Crypto,
  [WalletTab.Earn]: TrackingEventTab.Earning,
  [WalletTab.NFT]: TrackingEventTab.NFT,
};

/**
 * Tracks each time that the wallet page becomes visible, and each tab that is opened there. It is a separate
 * component because it renders after every navigation, which the page itself shouldn't.
 */
export function WalletEventsTracker({ tab }: { tab: TrackingEventTab }) {
  const [isFocused, setIsFocused] = useState(false);
  useScreenFocusEffect(setIsFocused);
  const { currentRoute, previousRoute } = useRouteState();
  const currentRouteName = currentRoute?.routeName;
  const fromRouteName = previousRoute?.routeName;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new previous page alone is no new view
  useEffect(() => {
    if (!isFocused || currentRouteName !== RouteName.WALLET) return;
    const eventName = ViewedEventName.WALLET_VIEW;
    trackViewedEvent({ eventName, fromRouteName, currentRouteName, extraProperties: { tab } });
  }, [isFocused, currentRouteName, tab]);
  return null;
}
