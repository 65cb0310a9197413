import { useEffect } from 'react';
import type { ViewedEventName } from '@/services/tracking/eventNames.table';
import type { EventProperties } from '@/services/tracking/eventTracker';
import { trackViewedEvent } from '@/services/tracking/pages';
import { useCurrentRoute, usePreviousRoute } from '@/state/route';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import type { RouteName } from '@/utils/routeName.table';

/** Tracks each view of a page, with the previous page. */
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
