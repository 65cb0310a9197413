import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { attachMrvHeaderInterceptor } from '@/services/http/makerHeaders';
import type { EventName } from './eventNames.table';
import { type EventProperties, type EventTracker, PropertyName, type TrackedEvent } from './eventTracker';

/** The channels of the maker's log service. */
export enum ServiceName {
  APP_LOG = 'appLog',
  BRIDGE = 'bridge',
  STAKE = 'staking',
}

export interface LogBody {
  service: ServiceName;
  eventType: string;
  payload: {
    eventProperties: EventProperties;
    superProperties: { app?: EventProperties; card?: EventProperties; user?: Record<string, unknown> };
    eventTime: number;
  };
}

export class MrvLogService {
  readonly #fetcher: AxiosFetcher;

  constructor() {
    this.#fetcher = new AxiosFetcher(Config.getCashOutUrl(), {
      headers: { token: Config.getCashOutApiKey(), 'Content-Type': 'application/json' },
    });
    attachMrvHeaderInterceptor(this.#fetcher.axiosInstance);
  }

  /** A lost log entry is no failure of whoever logs: it is noted and not tried again. */
  async safeLog(body: LogBody): Promise<void> {
    try {
      await this.#fetcher.post('/log', body);
    } catch (error) {
      console.warn('MrvLogService.safeLog >> error=', error);
    }
  }
}

/** Sends the few events of its whitelist to the maker's log service. */
export class MrvLogServiceTracker implements EventTracker {
  readonly #serviceName: ServiceName;
  readonly #logService = new MrvLogService();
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

  track({ name, properties }: TrackedEvent): void {
    if (!this.#eventWhitelist.includes(name)) return;
    void this.#logService.safeLog({
      service: this.#serviceName,
      eventType: name,
      payload: { eventProperties: properties, superProperties: this.#superProperties, eventTime: Date.now() },
    });
  }

  setProperty(name: PropertyName, value: EventProperties): void {
    if (name === PropertyName.APP || name === PropertyName.CARD) {
      this.#superProperties = { ...this.#superProperties, [name]: value };
    }
  }

  release(): void {}
}
