import { ViewedEventName } from '@/services/tracking/eventNames.table';
import type { RouteName } from '@/utils/routeName.table';

/** Screens for which the navigator tracks a view event. Screens with more details track it themselves. */
const VIEWED_EVENTS: Partial<Record<RouteName, ViewedEventName>> = {
  EXPLORE: ViewedEventName.EXPLORE_VIEW,
  MARKET: ViewedEventName.MARKET_VIEW,
  NFT_Detail: ViewedEventName.NFT_DETAIL_VIEW,
  NOTIFICATION_CENTER: ViewedEventName.NOTIFICATION_VIEW,
  SETTING: ViewedEventName.SETTING_VIEW,
};

export const mapRouteNameToViewedEventName = (routeName: RouteName): ViewedEventName | undefined =>
  VIEWED_EVENTS[routeName];
