import { useEffect } from 'react';
import type { ViewedEventName } from '@/services/tracking/eventNames.table';
import type { EventProperties } from '@/services/tracking/eventTracker';
import { trackViewedEvent } from '@/services/tracking/pages';
import { useCurrentRoute, usePreviousRoute } from '@/state/route';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import type { RouteName } from '@/utils/routeName.table';

/** Tracks each time that somebody comes to a page, and from where. */
export function usePageViewedEvent(
  routeName: RouteName,
  eventName: ViewedEventName,
  extraProperties: EventProperties,
): void {
  const currentRoute = useCurrentRoute();
  const latest = useLatestRef({ extraProperties, fromRouteName: usePreviousRoute()?.routeName });
  useEffect(() => {
    if (currentRoute?.routeName !== routeName) return;
    trackViewedEvent({ eventName, currentRouteName: routeName, ...latest.current });
  }, [currentRoute, routeName, eventName, latest]);
}
