import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/**
 * Takes presses of Android's back key, while the caller's screen is the one on top. One that `handler` answers with
 * true goes no further.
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

/** Does something in place of going back. */
export function useAndroidHardwareBackPressedDoSomethingEffect(handler: () => void): void {
  useBackHandler(() => {
    handler();
    return true;
  });
}
