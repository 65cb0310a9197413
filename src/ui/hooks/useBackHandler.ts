import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** Takes presses of Android's back key. One that `handler` answers with true goes no further. */
export function useBackHandler(handler: () => boolean): void {
  const latest = useLatestRef(handler);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => latest.current());
    return () => subscription.remove();
  }, [latest]);
}

/** Does something in place of going back. */
export function useAndroidHardwareBackPressedDoSomethingEffect(handler: () => void): void {
  useBackHandler(() => {
    handler();
    return true;
  });
}
