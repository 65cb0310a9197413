import { SECOND } from './time';

/** For answers that somebody waits for behind a covered page. */
export const LONGEST_COVER_MS = 6 * SECOND;

/** The promise's result, or the given failure if it takes too long. */
export function timeout<T>(
  promise: Promise<T>,
  milliseconds: number,
  failure = new Error('Timeout'),
): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(reject, milliseconds, failure);
  });
  return Promise.race([promise, late]).finally(() => clearTimeout(timer));
}
