import { useLayoutEffect, useState } from 'react';
import { steadyNow } from '@/platform/steadyClock';
import { SECOND } from '@/utils/time';

/**
 * Calls back once a time of the steady clock has come. Returns how to stop that. Asks the clock again and again, because
 * timers stop in the background.
 */
export function whenPast(time: number, onPast: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const look = () => {
    const left = time - steadyNow();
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
