import { maskPageUrl } from '@/utils/maskUrl';
import type { EventName } from './eventNames.table';

export type EventProperties = Record<string, unknown>;

export interface TrackedEvent {
  name: EventName;
  /** In snake_case. A page is an object with its name and URL. */
  properties: EventProperties;
}

/** The super properties, which are sent with every event. */
export enum PropertyName {
  CARD = 'card',
  APP = 'app',
}

export interface EventTracker {
  setTrackUser(user: Record<string, unknown>): void;
  track(event: TrackedEvent): void;
  setProperty(name: PropertyName, value: EventProperties): void;
  release(): void;
}

/** Removes undefined values and empty texts from the object itself. */
function removeEmptyProperties(properties: EventProperties): void {
  for (const [name, value] of Object.entries(properties)) {
    if (value === '' || value === null || value === undefined) delete properties[name];
  }
}

/** Users can send log files to support, so visited pages are left out. */
const withoutPages = (name: string, value: unknown) =>
  name === 'url' || name === 'search_keyword' ? '***' : value;

/** Passes every call to all of its trackers, in the order in which they were added. */
export class CompositeEventTracker implements EventTracker {
  readonly #trackers: EventTracker[] = [];

  addTracker(tracker: EventTracker): void {
    this.#trackers.push(tracker);
  }

  setTrackUser(user: Record<string, unknown>): void {
    console.debug('CompositeEventTracker.setTrackerUser user=', JSON.stringify(user, null, 2));
    for (const tracker of this.#trackers) tracker.setTrackUser(user);
  }

  track(event: TrackedEvent): void {
    console.debug('CompositeEventTracker.track event=', JSON.stringify(event, withoutPages, 2));
    const { properties } = event;
    removeEmptyProperties(properties);
    if (typeof properties.url === 'string') properties.url = maskPageUrl(properties.url);
    if (properties.from_page && !(properties.from_page as { name?: string }).name)
      delete properties.from_page;
    for (const tracker of this.#trackers) tracker.track(event);
  }

  setProperty(name: PropertyName, value: EventProperties): void {
    console.debug(`setProperty name=${name} property=`, JSON.stringify(value, null, 2));
    removeEmptyProperties(value);
    for (const tracker of this.#trackers) tracker.setProperty(name, value);
  }

  release(): void {
    for (const tracker of this.#trackers) tracker.release();
  }
}
