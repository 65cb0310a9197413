import { activateKeepAwakeAsync, deactivateKeepAwake as letSleep } from 'expo-keep-awake';
import { useEffect, useRef } from 'react';
import { SECOND } from '@/utils/time';
import { steadyNow } from '../steadyClock';

const TAG = 'screen';
let holders = 0;

/**
 * What follows that soon isn't new: while a card waits for its button, it is asked every moment, each time in a session of
 * its own.
 */
const PAUSE_MS = SECOND;

const report = (error: unknown) => console.warn('keepAwake >>>', error);

/** The screen stays on until every caller has released it. */
function activateKeepAwake(): void {
  if (holders === 0) activateKeepAwakeAsync(TAG).catch(report);
  holders += 1;
}

function deactivateKeepAwake(): void {
  if (holders === 0) return;
  holders -= 1;
  if (holders === 0) letSleep(TAG).catch(report);
}

/**
 * The screen stays on while the component is mounted and `isNeeded`, but no longer than this: a phone that never sleeps never
 * locks, and neither does the wallet on it.
 */
export function useKeepAwake(longestMs: number, isNeeded = true): void {
  const last = useRef({ until: 0, endedAt: Number.NEGATIVE_INFINITY });
  useEffect(() => {
    if (!isNeeded) return;
    const { current } = last;
    const now = steadyNow();
    if (now - current.endedAt > PAUSE_MS) current.until = now + longestMs;
    let isHeld = now < current.until;
    const release = () => {
      if (isHeld) deactivateKeepAwake();
      isHeld = false;
    };
    if (isHeld) activateKeepAwake();
    const timer = setTimeout(release, current.until - now);
    return () => {
      clearTimeout(timer);
      release();
      current.endedAt = steadyNow();
    };
  }, [longestMs, isNeeded]);
}
