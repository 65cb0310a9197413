import { useLayoutEffect, useState } from 'react';
import { now, SECOND } from '../time';

/** Whether a time has come, in milliseconds since 1970. Asks the clock, because timers stop in the background. */
export function useIsPast(time?: number): boolean {
  const [passed, setPassed] = useState<number>();
  useLayoutEffect(() => {
    if (time === undefined) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const look = () => {
      const left = time - now();
      if (left > 0) timer = setTimeout(look, Math.min(left, SECOND));
      else setPassed(time);
    };
    look();
    return () => clearTimeout(timer);
  }, [time]);
  return time !== undefined && passed === time;
}
