/*
 * Tracks which WalletConnect screens the user sees. Each hook compares the current route with its
 * own screens inside an effect, so it does nothing while another screen is open. The plain
 * functions build the events from what the hooks collect. The dependency lists are narrower than
 * the values read: the previous route and the URL are taken as they are when the effect runs, and
 * a change of them alone tracks nothing.
 */
import { useEffect } from 'react';
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { trackViewedEvent } from '@/services/tracking/pages';
import { useRouteState } from '@/state/route';
import { useWalletConnectDAppSession } from '@/state/walletConnect';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { RouteName } from '@/utils/routeName.table';

const VERSION = 2;

/** Enough time for the opening animation. */
const REST_MS = 500;

/** For the navigator, which stays mounted while its screens change. */
export function useTrackWalletConnectViewedEventEffect(url?: string): void {
  const { currentRoute, previousRoute } = useRouteState();
  const current = currentRoute?.routeName;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each screen
  useEffect(() => {
    // The previous route is the one from the render in which the screen changed, so it tells where
    // the user came from.
    const routes = { fromRouteName: previousRoute?.routeName, currentRouteName: current };
    // The scanner reports the URL as the current one, whereas the connector reports it as the one
    // that the user came from.
    if (current === RouteName.WALLET_CONNECT_SCAN)
      trackViewedEvent({ ...routes, eventName: ViewedEventName.WALLETCONNECT_SCAN_VIEW, currentUrl: url });
    else if (current === RouteName.WALLET_CONNECT_CONNECTOR)
      trackViewedEvent({
        ...routes,
        eventName: ViewedEventName.WALLETCONNECT_WAITING_CONNECT_VIEW,
        fromUrl: url,
      });
  }, [current]);
}

interface RequestViewed {
  fromRouteName?: string;
  currentRouteName?: string;
  dAppName: string;
  walletConnectVersion: number;
}

export const trackWalletConnectDAppRequestViewedEvent = (event: RequestViewed): void =>
  trackViewedEvent({
    eventName: ViewedEventName.WALLETCONNECT_DAPP_REQUEST_VIEW,
    fromRouteName: event.fromRouteName,
    currentRouteName: event.currentRouteName,
    extraProperties: { dapp_name: event.dAppName, version: event.walletConnectVersion },
  });

/**
 * Tracks a view of the main screen when it opens, and again if the dApp's name or the wallet mode
 * changes while it is open.
 */
export function useTrackDAppRequestViewedEventEffect(): void {
  const { dAppParams } = useWalletConnectDAppSession();
  const { currentRoute, previousRoute } = useRouteState();
  const current = currentRoute?.routeName;
  const walletMode = useWalletMode();
  const { name } = dAppParams;
  // biome-ignore lint/correctness/useExhaustiveDependencies: track again for another type of wallet
  useEffect(() => {
    if (current !== RouteName.WALLET_CONNECT_MAIN) return;
    // Collected before the wait, so the event describes the screen as it was when the effect ran,
    // not 500 ms later.
    const event = { fromRouteName: previousRoute?.routeName, currentRouteName: current, dAppName: name };
    setTimeout(
      () => trackWalletConnectDAppRequestViewedEvent({ ...event, walletConnectVersion: VERSION }),
      REST_MS,
    );
  }, [current, name, walletMode]);
}

/**
 * Plain strings are enough here, as the list is only mapped to network names.
 */
interface ConnectedViewed extends RequestViewed {
  coinTypes: readonly string[];
}

export const trackWalletConnectDAppConnectedViewedEvent = (event: ConnectedViewed): void =>
  trackViewedEvent({
    eventName: ViewedEventName.WALLETCONNECT_DAPP_CONNECTED_VIEW,
    fromRouteName: event.fromRouteName,
    currentRouteName: event.currentRouteName,
    extraProperties: {
      dapp_name: event.dAppName,
      version: event.walletConnectVersion,
      network: event.coinTypes.map(getEventNetworkByCoinType),
    },
  });

/** Tracks the view again if the dApp's chains change. */
export function useTrackConnectedViewedEventEffect(dAppName: string, coinTypes: readonly string[]): void {
  const { currentRoute, previousRoute } = useRouteState();
  const current = currentRoute?.routeName;
  // The caller may pass a new array at each render, and comparing arrays by identity would then
  // track every time. The joined text, such as "A,B", changes only with the content or the order.
  const chains = coinTypes.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: not at every render
  useEffect(() => {
    // The route is a dependency too, so returning to this screen tracks the view anew.
    if (current !== RouteName.WALLET_CONNECT_SESSION) return;
    trackWalletConnectDAppConnectedViewedEvent({
      dAppName,
      fromRouteName: previousRoute?.routeName,
      currentRouteName: current,
      walletConnectVersion: VERSION,
      coinTypes,
    });
  }, [current, chains]);
}
