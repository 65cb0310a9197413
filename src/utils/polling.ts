import { delay } from './delay';
import { now, SECOND } from './time';

export class AbortedError extends Error {
  override readonly name = 'AbortedError';
}

export class TimeoutError extends Error {
  override readonly name = 'TimeoutError';
}

export interface PollingOptions {
  /** The pause between two attempts. */
  interval?: number;
  timeout?: number;
}

/** Owned by the caller. While the poll runs, it contains a function to stop it. */
export interface AbortHandle {
  current?: { abort(): void };
}

/**
 * Repeats a request until its result is accepted. A running attempt is never interrupted, but none starts after the
 * timeout or an abort.
 */
export function polling<T>(
  fetch: () => Promise<T>,
  isDone: (result: T) => boolean | Promise<boolean>,
  { interval = 5 * SECOND, timeout = 90 * SECOND }: PollingOptions = {},
  abortHandle?: AbortHandle,
): Promise<T> {
  return new Promise((resolve, reject) => {
    let isAborted = false;
    const abort = () => {
      isAborted = true;
      reject(new AbortedError('Polling aborted'));
    };
    if (abortHandle) abortHandle.current = { abort };

    const run = async () => {
      const start = now();
      while (!isAborted && now() - start <= timeout) {
        const result = await fetch();
        if (isAborted) return;
        if (await isDone(result)) return resolve(result);
        await delay(interval);
      }
      reject(new TimeoutError('Polling timeout'));
    };
    run().catch(reject);
  });
}
