import { useIsLongerThan } from '@/ui/hooks/useIsLongerThan';
import { useRootLoadingDisplayingEffect } from '@/ui/loading/useRootLoadingView';

/** Don't show the waiting sheet for shorter waits. */
const GRACE_MS = 180;

/** Whether a wait is long enough for a sheet. Until then, the screen is blocked. */
export function useLongWait(isWaiting: boolean): boolean {
  const isLong = useIsLongerThan(GRACE_MS, isWaiting);
  useRootLoadingDisplayingEffect(isWaiting && !isLong);
  return isLong;
}
