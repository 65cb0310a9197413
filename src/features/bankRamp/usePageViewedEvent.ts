/*
 * Links the route state to event tracking: whenever the route effect fires for the given route, a
 * viewed event goes out with the route before it and the caller's extra properties.
 */
import type { ViewedEventName } from '@/services/tracking/eventNames.table';
import type { EventProperties } from '@/services/tracking/eventTracker';
import { trackViewedEvent } from '@/services/tracking/pages';
import { useRouteShownEffect } from '@/state/route';
import type { RouteName } from '@/utils/routeName.table';

/** Tracks each view of a page, with the previous page. */
export function usePageViewedEvent(
  routeName: RouteName,
  eventName: ViewedEventName,
  extraProperties: EventProperties,
): void {
  useRouteShownEffect(routeName, fromRouteName =>
    trackViewedEvent({ eventName, currentRouteName: routeName, fromRouteName, extraProperties }),
  );
}
