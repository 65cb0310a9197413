import { useLayoutEffect, useState } from 'react';
import { steadyNow } from '@/platform/steadyClock';
import { now, SECOND } from '@/utils/time';

/**
 * Calls back once a time has come, in milliseconds since 1970. Returns how to stop that. Asks the clock, because timers
 * stop in the background, and the steady one, because the phone's can be set back.
 */
export function whenPast(time: number, onPast: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = steadyNow() + time - now();
  const look = () => {
    const left = Math.min(time - now(), end - steadyNow());
    if (left > 0) timer = setTimeout(look, Math.min(left, SECOND));
    else onPast();
  };
  look();
  return () => clearTimeout(timer);
}

export function useIsPast(time?: number): boolean {
  const [passed, setPassed] = useState<number>();
  useLayoutEffect(() => (time === undefined ? undefined : whenPast(time, () => setPassed(time))), [time]);
  return time !== undefined && passed === time;
}
