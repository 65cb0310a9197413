import { UserCancelError } from './errors/cardErrors';

/** A session is running, and another one already waits for its end. */
export class SessionQueueFullError extends Error {
  override readonly name: string = 'SessionQueueFullError';

  constructor(caller: string) {
    super(`${caller} >> already has customer awaiting. (by isInSession true)`);
  }
}

/** Lets one session at a time use the cards. A second one waits for its turn, a third is refused. */
export class SessionQueue {
  isInSession = false;
  /** What the waiting session waits for. */
  sesssionQueuePromise: Promise<void> | undefined;
  #startNext: (() => void) | undefined;
  readonly #createFullError: () => SessionQueueFullError;

  constructor(createFullError: () => SessionQueueFullError) {
    this.#createFullError = createFullError;
  }

  get hasSessionQueueCustomerWaiting(): boolean {
    return !!this.#startNext;
  }

  /** Resolves when the caller may begin. It must call `endTurn` then. Aborting the signal gives up the place. */
  async takeTurn(signal?: AbortSignal): Promise<void> {
    if (signal?.aborted) throw new UserCancelError();
    if (!this.isInSession) {
      this.isInSession = true;
      return;
    }
    if (this.hasSessionQueueCustomerWaiting) throw this.#createFullError();
    this.sesssionQueuePromise = new Promise((resolve, reject) => {
      this.#startNext = resolve;
      signal?.addEventListener('abort', () => {
        if (this.#startNext !== resolve) return;
        this.#startNext = undefined;
        reject(new UserCancelError());
      });
    });
    await this.sesssionQueuePromise;
  }

  /** The waiting session takes over at once, before any new one. */
  endTurn(): void {
    const startNext = this.#startNext;
    this.#startNext = undefined;
    if (startNext) startNext();
    else this.isInSession = false;
  }
}

/** All screens use cards over the same link. */
export const bleQueue = new SessionQueue(() => new SessionQueueFullError('BleSessions.execute'));
