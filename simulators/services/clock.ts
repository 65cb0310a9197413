/** Each caller's services have a clock of their own, which a test can move on. The chains' blocks follow it. */
import { AsyncLocalStorage } from 'node:async_hooks';

const ahead = new AsyncLocalStorage<number>();
const readAhead = () => ahead.getStore() ?? 0;

let isMovable = false;

/** Only from the first moved clock on: tests without one may have a `Date` of their own. */
export function makeClockMovable(): void {
  if (isMovable) return;
  isMovable = true;
  const RealDate = Date;
  const now = () => RealDate.now() + readAhead();
  globalThis.Date = new Proxy(RealDate, {
    construct: (_, values, type) => Reflect.construct(RealDate, values.length ? values : [now()], type),
    get: (_, name) => (name === 'now' ? now : Reflect.get(RealDate, name)),
  });
}

/** Runs with a clock that is ahead by this many milliseconds. */
export const runAhead = <Result>(ms: number, run: () => Result): Result => ahead.run(ms, run);

const sentAhead = new Map<string, number>();

/** All callers share the real nodes, whose clock stays. */
export const noteSentAhead = (txId: string): void => void (readAhead() && sentAhead.set(txId, readAhead()));
export const findSentAhead = (txId: string): number => sentAhead.get(txId) ?? 0;
