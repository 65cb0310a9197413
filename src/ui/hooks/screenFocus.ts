import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { trackViewedEvent, type ViewedEvent } from '@/services/tracking/pages';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** Calls with true when the screen gains the focus, and with false when it loses it or goes. */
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

/** Whether somebody can see the screen: for cameras and other things that must rest meanwhile. */
export function useIsScreenFocusedAndAppActive(): boolean {
  const isActive = useSyncExternalStore(subscribeToAppState, () => AppState.currentState === 'active');
  return useIsFocused() && isActive;
}

/**
 * Runs an effect each time that somebody comes to see the screen, and again for another `subject`; what it returns,
 * when that ends. Unlike `useIsScreenFocusedAndAppActive`, it draws nothing anew.
 */
export function useInSightEffect(effect: () => () => void, subject: string): void {
  // The compiler would leave out the subject, of which the effect reads nothing.
  'use no memo';
  const latest = useLatestRef(effect);
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: another subject begins anew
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

/** Tracks that the screen has come into view, each time that it does. */
export function useTrackViewedEventOnFocusEffect(
  event: Pick<ViewedEvent, 'eventName' | 'fromRouteName' | 'currentRouteName' | 'extraProperties'>,
): void {
  useScreenFocusEffect(isFocused => {
    if (isFocused) trackViewedEvent(event);
  });
}
