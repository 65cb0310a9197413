import { useEffect } from 'react';
import { trackViewedEvent } from '@/services/tracking/pages';
import { useCurrentRoute, useRouteState } from '@/state/route';
import { useBackHandler } from '@/ui/hooks/useBackHandler';
import { RouteName } from '@/utils/routeName.table';
import { mapRouteNameToViewedEventName } from './viewedEvents.table';

/** Nothing lies behind the wallet page: the back key of a phone would leave the application there. */
export function useDisableHardwareBackPressIfWalletPageFocused(): void {
  const isWallet = useCurrentRoute()?.routeName === RouteName.WALLET;
  useBackHandler(() => {
    if (isWallet) {
      console.log('useDisableHardwareBackPressIfWalletPageFocused >>> hardwareBackPress disabled');
    }
    return isWallet;
  });
}

export function useTrackViewedEventEffect(): void {
  const { currentRoute, previousRoute } = useRouteState();
  const currentRouteName = currentRoute?.routeName;
  const fromRouteName = previousRoute?.routeName;
  useEffect(() => {
    if (!currentRouteName || !fromRouteName || currentRouteName === fromRouteName) return;
    const eventName = mapRouteNameToViewedEventName(currentRouteName);
    if (eventName) trackViewedEvent({ eventName, fromRouteName, currentRouteName });
  }, [currentRouteName, fromRouteName]);
}

/** They run on every navigation. A component of its own, so that the navigator isn't re-rendered each time. */
export function NavigatorEffects() {
  useDisableHardwareBackPressIfWalletPageFocused();
  useTrackViewedEventEffect();
  return null;
}
