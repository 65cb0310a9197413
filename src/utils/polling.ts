import { delay } from './delay';
import { now, SECOND } from './time';

export class AbortedError extends Error {
  override readonly name = 'AbortedError';
}

export class TimeoutError extends Error {
  override readonly name = 'TimeoutError';
}

export interface PollingOptions {
  /** From the end of one attempt to the start of the next. */
  interval?: number;
  timeout?: number;
}

/** The caller keeps it; while a poll runs it holds the way to end that. */
export interface AbortHandle {
  current?: { abort(): void };
}

/**
 * Asks again and again until an answer is accepted. An attempt that starts in time runs to its end; an aborted poll
 * starts no other.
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
