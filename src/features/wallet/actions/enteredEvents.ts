import type { EnteredEventName } from '@/services/tracking/eventNames.table';
import type { EventProperties } from '@/services/tracking/eventTracker';
import { PropertiesMapper } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import type { RouteName } from '@/utils/routeName.table';

interface EnteredEvent {
  eventName: EnteredEventName;
  currentRouteName: RouteName;
  toRouteName: RouteName;
  /** Where the page is one of the web. */
  websiteUrl?: string;
  /** Win over fields of the same name. */
  extraProperties?: EventProperties;
}

/** Somebody goes from one page to another. */
export function trackEnteredViewEvent(event: EnteredEvent): void {
  const nameOf = PropertiesMapper.mapPageNameFromRouteName;
  getEventTracker().track({
    name: event.eventName,
    properties: {
      current_page: { name: nameOf(event.currentRouteName) },
      to_page: { name: nameOf(event.toRouteName), url: event.websiteUrl },
      ...event.extraProperties,
    },
  });
}

/** The same, into a feature that tracking counts as a service. */
export function trackEnteredServiceEvent({
  serviceType,
  extraProperties,
  ...event
}: EnteredEvent & { serviceType: string }): void {
  trackEnteredViewEvent({ ...event, extraProperties: { service_type: serviceType, ...extraProperties } });
}
