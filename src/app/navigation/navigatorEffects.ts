import { useEffect } from 'react';
import { trackViewedEvent } from '@/services/tracking/pages';
import { useCurrentRoute, useRouteState } from '@/state/route';
import { useBackHandler } from '@/ui/hooks/useBackHandler';
import { RouteName } from '@/utils/routeName.table';
import { mapRouteNameToViewedEventName } from './viewedEvents.table';

/** The back key does nothing on the wallet page: it would leave the application. */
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

/**
 * These run on every navigation. They are in a separate component, so that the navigator isn't re-rendered each time.
 */
export function NavigatorEffects() {
  useDisableHardwareBackPressIfWalletPageFocused();
  useTrackViewedEventEffect();
  return null;
}
