import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** Runs when the application goes to the background. System dialogs ("inactive") don't count. */
export function useToBackgroundEffect(callback: () => void): void {
  const latest = useLatestRef(callback);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'background') latest.current();
    });
    return () => subscription.remove();
  }, [latest]);
}

/** Includes "inactive", for example during a system dialog or in the app switcher of an iPhone. */
export function useIsInactive(): boolean {
  const [isInactive, setIsInactive] = useState(false);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => setIsInactive(state !== 'active'));
    return () => subscription.remove();
  }, []);
  return isInactive;
}

/** Runs when the application returns from the background, and once at the start if it is visible. */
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
