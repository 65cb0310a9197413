import { useRef } from 'react';
import { getMmkv } from '@/platform/keyValueStore';
import { steadyNow } from '@/platform/steadyClock';
import { settingActions, useIsScreenLockEnabled } from '@/state/setting';
import { getStore } from '@/state/store';
import { useFromBackgroundToForegroundEffect, useToBackgroundEffect } from '@/ui/hooks/appState';

const BACKGROUND_AT = 'screenLock:backgroundAt';
const TIMEOUT_MS = 120_000;

/** If the clock was set back, the time away is negative. This counts as too long. */
export function isAwayTooLong(backgroundAt: number | undefined, now: number): boolean {
  if (backgroundAt === undefined) return false;
  const away = now - backgroundAt;
  return away < 0 || away >= TIMEOUT_MS;
}

/**
 * Locks the app when the user returns after two minutes or more. It never unlocks. Setting the clock back
 * doesn't help, because the elapsed time is also measured without it.
 */
export function useDispatchScreenLockEffect(): void {
  const isEnabled = useIsScreenLockEnabled();
  const leftAt = useRef<number>(undefined);
  useToBackgroundEffect(() => {
    console.log('[ScreenLock] AppState: to background');
    leftAt.current = steadyNow();
    getMmkv().set(BACKGROUND_AT, Date.now());
  });
  useFromBackgroundToForegroundEffect(() => {
    console.log('[ScreenLock] AppState: background -> active');
    const isTooLong =
      isAwayTooLong(getMmkv().getNumber(BACKGROUND_AT), Date.now()) ||
      isAwayTooLong(leftAt.current, steadyNow());
    if (isEnabled && isTooLong) {
      getStore().dispatch(settingActions.setScreenLockAuthorized(false));
    }
  });
}
