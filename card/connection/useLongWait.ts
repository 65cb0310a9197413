import { useEffect, useState } from 'react';
import { useRootLoadingDisplayingEffect } from '@/ui/loading/useRootLoadingView';

/** Don't show the waiting sheet for shorter waits. */
const GRACE_MS = 180;

/** Whether a wait is long enough for a sheet. Until then, the screen is blocked. */
export function useLongWait(isWaiting: boolean): boolean {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setIsLong(true), GRACE_MS);
    return () => {
      clearTimeout(timer);
      setIsLong(false);
    };
  }, [isWaiting]);
  useRootLoadingDisplayingEffect(isWaiting && !isLong);
  return isLong;
}
