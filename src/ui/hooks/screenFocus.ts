import { NavigationContext, useFocusEffect, useIsFocused } from '@react-navigation/native';
import { use, useCallback, useEffect, useSyncExternalStore } from 'react';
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
 * Runs an effect whenever the screen becomes visible or `subject` changes; none while that is undefined. The returned
 * function ends it. Outside of a screen, only the application has to be visible. Unlike `useIsScreenFocusedAndAppActive`, it
 * doesn't cause a render.
 */
export function useInSightEffect(effect: () => () => void, subject: string | undefined): void {
  const latest = useLatestRef(effect);
  const navigation = use(NavigationContext);
  useEffect(() => {
    if (subject === undefined) return;
    let isFocused = navigation?.isFocused() ?? true;
    let end: (() => void) | undefined;
    const follow = () => {
      const isSeen = isFocused && AppState.currentState === 'active';
      if (isSeen === !!end) return;
      end?.();
      end = isSeen ? latest.current() : undefined;
    };
    const focus = (isNow: boolean) => () => {
      isFocused = isNow;
      follow();
    };
    follow();
    const subscriptions = [
      subscribeToAppState(follow),
      navigation?.addListener('focus', focus(true)),
      navigation?.addListener('blur', focus(false)),
    ];
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe?.();
      end?.();
    };
  }, [latest, navigation, subject]);
}

/** Tracks an event each time the screen is shown. */
export function useTrackViewedEventOnFocusEffect(
  event: Pick<ViewedEvent, 'eventName' | 'fromRouteName' | 'currentRouteName' | 'extraProperties'>,
): void {
  useScreenFocusEffect(isFocused => {
    if (isFocused) trackViewedEvent(event);
  });
}
