import { useState } from 'react';
import {
  ActionEventName,
  type EnteredEventName,
  ViewedEventName,
} from '@/services/tracking/eventNames.table';
import type { EventProperties } from '@/services/tracking/eventTracker';
import { pageOf, trackViewedEvent } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import { maskPageUrl } from '@/utils/maskUrl';
import { RouteName } from '@/utils/routeName.table';
import { readAddress } from '../browserUrl';
import { useIsNewConnection } from './useIsNewConnection';

/** Tracks each loaded page. */
export const useTrackBrowserScreenViewedEventEffect =
  () =>
  ({ url, dapp_name }: { url: string; dapp_name?: string }): void =>
    trackViewedEvent({
      eventName: ViewedEventName.WEB3_BROWSER_WEBPAGE,
      currentRouteName: RouteName.BROWSER,
      extraProperties: { url, ...(dapp_name && { dapp_name }) },
    });

interface DappConnected {
  dapp_name: string;
  url: string;
  network?: string;
  user_address: string;
}

export function useTrackBrowserDappConnectedEvent() {
  const isNew = useIsNewConnection();
  return ({ dapp_name, url, network, user_address }: DappConnected): void => {
    if (!isNew({ url, network, userAddress: user_address, dappName: dapp_name })) return;
    getEventTracker().track({
      name: ActionEventName.WEB3_BROWSER_DAPP_CONNECTED,
      // This event has always used the route's name and not the page name.
      properties: { current_page: { name: RouteName.BROWSER }, dapp_name, url, network, user_address },
    });
  };
}

/** Only typed addresses are tracked. What somebody searches for is their own business. */
export const useTrackBrowserSearchEvent =
  () =>
  ({ searchKeyword }: { searchKeyword: string }): void =>
    getEventTracker().track({
      name: ActionEventName.WEB3_BROWSER_SEARCH,
      properties: {
        current_page: pageOf(RouteName.BROWSER_SEARCH),
        search_keyword: readAddress(searchKeyword) && maskPageUrl(searchKeyword),
      },
    });

/** Uses the event and route names of the first render. */
export function useTrackBrowserEnterWebpageEvent(name: EnteredEventName, routeName: RouteName) {
  const [track] = useState(
    () =>
      (extraProperties: EventProperties = {}): void =>
        getEventTracker().track({
          name,
          properties: { current_page: pageOf(routeName), ...extraProperties },
        }),
  );
  return track;
}
