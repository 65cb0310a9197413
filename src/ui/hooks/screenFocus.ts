import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { trackViewedEvent, type ViewedEvent } from '@/services/tracking/pages';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** Called with true when the screen gets the focus, and with false when it loses it or unmounts. */
export function useScreenFocusEffect(callback: (isFocused: boolean) => void): void {
  const latest = useLatestRef(callback);
  useFocusEffect(
    useCallback(() => {
      latest.current(true);
      return () => latest.current(false);
    }, [latest]),
  );
}

function subscribeToAppState(onChange: () => void): () => void {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

/** Whether the screen is visible, for cameras and other things that must pause otherwise. */
export function useIsScreenFocusedAndAppActive(): boolean {
  const isActive = useSyncExternalStore(subscribeToAppState, () => AppState.currentState === 'active');
  return useIsFocused() && isActive;
}

/**
 * Runs an effect whenever the screen becomes visible or `subject` changes. The returned function ends it.
 * Unlike `useIsScreenFocusedAndAppActive`, it doesn't cause a render.
 */
export function useInSightEffect(effect: () => () => void, subject: string): void {
  // The compiler would remove the dependency on `subject`, because the effect doesn't read it.
  'use no memo';
  const latest = useLatestRef(effect);
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: another subject restarts the effect
    useCallback(() => {
      let end: (() => void) | undefined;
      const follow = () => {
        const isActive = AppState.currentState === 'active';
        if (isActive === !!end) return;
        end?.();
        end = isActive ? latest.current() : undefined;
      };
      follow();
      const unsubscribe = subscribeToAppState(follow);
      return () => {
        unsubscribe();
        end?.();
      };
    }, [latest, subject]),
  );
}

/** Tracks an event each time the screen is shown. */
export function useTrackViewedEventOnFocusEffect(
  event: Pick<ViewedEvent, 'eventName' | 'fromRouteName' | 'currentRouteName' | 'extraProperties'>,
): void {
  useScreenFocusEffect(isFocused => {
    if (isFocused) trackViewedEvent(event);
  });
}
