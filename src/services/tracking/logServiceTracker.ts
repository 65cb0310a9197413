import type { EventName } from './eventNames.table';
import { type EventProperties, type EventTracker, PropertyName, type TrackedEvent } from './eventTracker';

/** The channels of the maker's log service. */
export enum ServiceName {
  API_LOG = 'apiLog',
  APP_LOG = 'appLog',
  BRIDGE = 'bridge',
  STAKE = 'staking',
}

export interface LogBody {
  service: ServiceName;
  eventType: string;
  payload: {
    eventProperties: EventProperties | EventProperties[];
    superProperties: { app?: EventProperties; card?: EventProperties; user?: Record<string, unknown> };
    eventTime: number;
  };
}

/** Sends the events on its whitelist to the maker's log service. */
export class MrvLogServiceTracker implements EventTracker {
  readonly #serviceName: ServiceName;
  #eventWhitelist: EventName[] = [];
  #superProperties: LogBody['payload']['superProperties'] = {};

  constructor(serviceName = ServiceName.APP_LOG) {
    this.#serviceName = serviceName;
  }

  setEventWhitelist(names: EventName[]): void {
    this.#eventWhitelist = names;
  }

  setTrackUser(user: Record<string, unknown>): void {
    this.#superProperties = { ...this.#superProperties, user };
  }

  /** Some services log lists of records. */
  track({
    name,
    properties,
  }: Pick<TrackedEvent, 'name'> & { properties: EventProperties | EventProperties[] }): void {
    if (!this.#eventWhitelist.includes(name)) return;
    const body: LogBody = {
      service: this.#serviceName,
      eventType: name,
      payload: { eventProperties: properties, superProperties: this.#superProperties, eventTime: Date.now() },
    };
    // Few events are sent, so the service is loaded with the first one.
    import('./logService').then(
      ({ getMrvLogService }) => getMrvLogService().safeLog(body),
      error => console.warn('MrvLogServiceTracker >> error=', error),
    );
  }

  setProperty(name: PropertyName, value: EventProperties): void {
    if (name === PropertyName.APP || name === PropertyName.CARD) {
      this.#superProperties = { ...this.#superProperties, [name]: value };
    }
  }

  release(): void {}
}
