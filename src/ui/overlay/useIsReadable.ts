import { use, useEffect, useState } from 'react';
import { runAfterNextFrame } from '@/utils/interactions';
import { SECOND } from '@/utils/time';
import { CoveredContext } from './coveredContext';

/**
 * Whether a question has been in sight long enough to say yes to it. If nothing seems to happen, people press again after a
 * while, and that press must not fall on what has just appeared.
 */
export function useIsReadable(isShown = true): boolean {
  const isInSight = !use(CoveredContext) && isShown;
  const [isReadable, setIsReadable] = useState(false);
  useEffect(() => {
    if (!isInSight) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    // The host draws the question after this effect, and a slow phone takes long to do so.
    const cancel = runAfterNextFrame(() => {
      timer = setTimeout(() => setIsReadable(true), SECOND / 2);
    });
    return () => {
      cancel();
      clearTimeout(timer);
      setIsReadable(false);
    };
  }, [isInSight]);
  return isReadable;
}
