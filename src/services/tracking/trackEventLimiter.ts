/** For events that would be sent too often, such as once per refresh. Not needed by any current event. */
const EVENT_DELAY = 60_000;

export interface LimitedEvent {
  eventName: string;
  cardId?: string;
}

/** Lets one event per card through each minute. */
export class TrackEventLimiter {
  readonly #recordedAt = new Map<string, number>();

  record(event: LimitedEvent): void {
    this.#recordedAt.set(this.getEventKey(event), Date.now());
  }

  canTrackEvent(event: LimitedEvent): boolean {
    const recordedAt = this.#recordedAt.get(this.getEventKey(event));
    return recordedAt === undefined || Date.now() - recordedAt >= EVENT_DELAY;
  }

  getEventKey({ eventName, cardId }: LimitedEvent): string {
    return `${eventName}-${cardId || 'unknown'}`;
  }
}
