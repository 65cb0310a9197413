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

/** Locks the application when it comes back after two minutes. It never unlocks. */
export function useDispatchScreenLockEffect(): void {
  const isEnabled = useIsScreenLockEnabled();
  useToBackgroundEffect(() => {
    console.log('[ScreenLock] AppState: to background');
    getMmkv().set(BACKGROUND_AT, Date.now());
  });
  useFromBackgroundToForegroundEffect(() => {
    console.log('[ScreenLock] AppState: background -> active');
    if (isEnabled && isAwayTooLong(getMmkv().getNumber(BACKGROUND_AT), Date.now())) {
      getStore().dispatch(settingActions.setScreenLockAuthorized(false));
    }
  });
}
