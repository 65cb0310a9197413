import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** Runs each time the application leaves the screen. "inactive", as under a system dialog, is not that. */
export function useToBackgroundEffect(callback: () => void): void {
  const latest = useLatestRef(callback);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'background') latest.current();
    });
    return () => subscription.remove();
  }, [latest]);
}

/** Also "inactive", as in an iPhone's list of applications or under a system dialog. */
export function useIsInactive(): boolean {
  const [isInactive, setIsInactive] = useState(false);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => setIsInactive(state !== 'active'));
    return () => subscription.remove();
  }, []);
  return isInactive;
}

/** Runs each time the application comes back from the background, and once at first when it is in sight then. */
export function useFromBackgroundToForegroundEffect(callback: () => void): void {
  const latest = useLatestRef(callback);
  const wasAway = useRef(true);
  useEffect(() => {
    const follow = (state: string | null) => {
      if (state === 'background') wasAway.current = true;
      if (state !== 'active' || !wasAway.current) return;
      wasAway.current = false;
      latest.current();
    };
    follow(AppState.currentState);
    const subscription = AppState.addEventListener('change', follow);
    return () => subscription.remove();
  }, [latest]);
}
