import { useState } from 'react';
import { MINUTE } from '@/utils/time';
import { useRepeatInSight } from './useRepeatedAnswer';

/**
 * The current time in milliseconds, for lists whose rows depend on it: they only render again if their data change. It is
 * renewed each minute while the screen is visible.
 */
export function useMinute(): number {
  const [now, setNow] = useState(Date.now);
  useRepeatInSight(async () => setNow(Date.now()), '', { pauseMs: MINUTE });
  return now;
}
