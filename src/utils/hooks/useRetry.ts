import { useEffect } from 'react';
import { SECOND } from '../time';
import { useLatestRef } from './useLatestRef';

const PAUSE_MS = 3 * SECOND;

/** Retries with a delay after each failure while the component is mounted. */
export function useRetry(failure: unknown, fetch: () => unknown): void {
  const latest = useLatestRef(fetch);
  useEffect(() => {
    if (!failure) return;
    const timer = setTimeout(() => latest.current(), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [failure, latest]);
}
