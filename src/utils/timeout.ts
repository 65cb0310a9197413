import { SECOND } from './time';

/** For answers that somebody waits for behind a covered page. */
export const LONGEST_COVER_MS = 6 * SECOND;

/** What was asked before the phone slept is lost by then, and has to be asked again. */
export const AFTER_SLEEP_MS = 12 * SECOND;

/** A timer that runs later than this has waited for a phone to wake up. */
const LATE_MS = 2 * SECOND;

/**
 * While an iPhone sleeps, scripts stand still. Afterwards, late timers run before any answer: this one then waits again.
 * Returns what cancels it.
 */
export function runAfter(
  run: () => void,
  milliseconds: number,
  afterSleepMs = Math.min(milliseconds, AFTER_SLEEP_MS),
): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const wait = (time: number) => {
    const due = Date.now() + time;
    const end = () => (Date.now() - due > LATE_MS ? wait(afterSleepMs) : run());
    timer = setTimeout(end, time);
  };
  wait(milliseconds);
  return () => clearTimeout(timer);
}

/** The promise's result, or the given failure if it takes too long. */
export function timeout<T>(
  promise: Promise<T>,
  milliseconds: number,
  failure = new Error('Timeout'),
): Promise<T> {
  let cancel = () => {};
  const late = new Promise<never>((_, reject) => {
    cancel = runAfter(() => reject(failure), milliseconds);
  });
  return Promise.race([promise, late]).finally(() => cancel());
}
