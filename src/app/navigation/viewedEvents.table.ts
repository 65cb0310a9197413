import { ViewedEventName } from '@/services/tracking/eventNames.table';
import type { RouteName } from '@/utils/routeName.table';

/** The screens whose view the navigator tracks. Those that know more of what they show track it themselves. */
const VIEWED_EVENTS: Partial<Record<RouteName, ViewedEventName>> = {
  EXPLORE: ViewedEventName.EXPLORE_VIEW,
  MARKET: ViewedEventName.MARKET_VIEW,
  NFT_Detail: ViewedEventName.NFT_DETAIL_VIEW,
  NOTIFICATION_CENTER: ViewedEventName.NOTIFICATION_VIEW,
  SETTING: ViewedEventName.SETTING_VIEW,
};

export const mapRouteNameToViewedEventName = (routeName: RouteName): ViewedEventName | undefined =>
  VIEWED_EVENTS[routeName];
