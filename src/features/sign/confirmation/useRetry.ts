import { useEffect } from 'react';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { SECOND } from '@/utils/time';

const PAUSE_MS = 3 * SECOND;

/** Asks again a while after each failure, for as long as somebody waits for the answer. */
export function useRetry(failure: unknown, fetch: () => unknown): void {
  const latest = useLatestRef(fetch);
  useEffect(() => {
    if (!failure) return;
    const timer = setTimeout(() => latest.current(), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [failure, latest]);
}
