import { type AnalyticsClient, createAnalyticsClient } from '@/platform/analytics';
import type { EventProperties, EventTracker, PropertyName, TrackedEvent } from './eventTracker';

/** The analytics service. Calls made before its client has loaded are queued. */
export class MixpanelTracker implements EventTracker {
  #client: Promise<AnalyticsClient | undefined> = createAnalyticsClient().catch(error => {
    console.warn('MixpanelTracker >>> analytics are off: ', error);
    return undefined;
  });

  setTrackUser({ id, ...properties }: Record<string, unknown>): void {
    this.#withClient(client => {
      client.identify(String(id));
      client.getPeople().set(properties);
    });
  }

  track({ name, properties }: TrackedEvent): void {
    this.#withClient(client => client.track(name, properties));
  }

  setProperty(name: PropertyName, value: EventProperties): void {
    this.#withClient(client => client.registerSuperProperties({ [name]: value }));
  }

  /** Sends what is still queued. */
  release(): void {
    this.#withClient(client => client.flush());
  }

  #withClient(act: (client: AnalyticsClient) => unknown): void {
    this.#client
      .then(client => client && act(client))
      .catch(error => console.warn('MixpanelTracker >>> an event was lost: ', error));
  }
}
