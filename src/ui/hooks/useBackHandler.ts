import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/**
 * Handles Android's back key while the caller's screen is on top. If `handler` returns true, nothing else
 * handles the key.
 */
export function useBackHandler(handler: () => boolean): void {
  const navigation = use(NavigationContext);
  const latest = useLatestRef(handler);
  useEffect(() => {
    const subscription = BackHandler.addEventListener(
      'hardwareBackPress',
      () => (navigation?.isFocused() ?? true) && latest.current(),
    );
    return () => subscription.remove();
  }, [navigation, latest]);
}

/** Runs the handler instead of going back. */
export function useAndroidHardwareBackPressedDoSomethingEffect(handler: () => void): void {
  useBackHandler(() => {
    handler();
    return true;
  });
}
