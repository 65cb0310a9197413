import type { CoinType } from '@/coins/coinType.table';
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { pageOf } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import { useCurrentRoute, usePreviousRoute } from '@/state/route';
import { UrlUtils } from '@/utils/urlUtils';
import { useIsNewConnection } from './useIsNewConnection';

interface Connected {
  fromRouteName?: string;
  currentRouteName?: string;
  dappName: string;
  url: string;
  network?: string;
  userAddress: string;
}

export function trackWebViewDAppConnectedEvent(event: Connected): void {
  getEventTracker().track({
    name: ViewedEventName.WEB_VIEW_DAPP_CONNECTED,
    properties: {
      from_page: pageOf(event.fromRouteName),
      current_page: pageOf(event.currentRouteName),
      dapp_name: event.dappName,
      url: event.url,
      network: event.network,
      user_address: event.userAddress,
    },
  });
}

/** Tracks each new connection of a site with an account on a network. */
export function useTrackWebViewDappConnectedEvent() {
  const fromRouteName = usePreviousRoute()?.routeName;
  const currentRouteName = useCurrentRoute()?.routeName;
  const isNew = useIsNewConnection();
  return (coinType: CoinType, url: string, userAddress: string): void => {
    const network = getEventNetworkByCoinType(coinType);
    if (!isNew({ url, network, userAddress })) return;
    const dappName = UrlUtils.getWebsiteName(url);
    trackWebViewDAppConnectedEvent({ fromRouteName, currentRouteName, dappName, url, network, userAddress });
  };
}
