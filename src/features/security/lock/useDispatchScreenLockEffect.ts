import { useRef } from 'react';
import { getMmkv } from '@/platform/keyValueStore';
import { settingActions, useIsScreenLockEnabled } from '@/state/setting';
import { getStore } from '@/state/store';
import { useFromBackgroundToForegroundEffect, useToBackgroundEffect } from '@/ui/hooks/appState';

const BACKGROUND_AT = 'screenLock:backgroundAt';
const TIMEOUT_MS = 120_000;

/** A clock that was set back would make the time away negative: that counts as too long. */
export function isAwayTooLong(backgroundAt: number | undefined, now: number): boolean {
  if (backgroundAt === undefined) return false;
  const away = now - backgroundAt;
  return away < 0 || away >= TIMEOUT_MS;
}

/**
 * Locks the application when it comes back after two minutes. It never unlocks. A clock that was set back by just the
 * time away hides that time from the stored moment, but not from the process.
 */
export function useDispatchScreenLockEffect(): void {
  const isEnabled = useIsScreenLockEnabled();
  const leftAt = useRef<number>(undefined);
  useToBackgroundEffect(() => {
    console.log('[ScreenLock] AppState: to background');
    leftAt.current = performance.now();
    getMmkv().set(BACKGROUND_AT, Date.now());
  });
  useFromBackgroundToForegroundEffect(() => {
    console.log('[ScreenLock] AppState: background -> active');
    const isTooLong =
      isAwayTooLong(getMmkv().getNumber(BACKGROUND_AT), Date.now()) ||
      isAwayTooLong(leftAt.current, performance.now());
    if (isEnabled && isTooLong) {
      getStore().dispatch(settingActions.setScreenLockAuthorized(false));
    }
  });
}
