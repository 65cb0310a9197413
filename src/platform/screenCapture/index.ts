import {
  allowScreenCaptureAsync,
  disableAppSwitcherProtectionAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { useEffect, useId } from 'react';
import { Platform } from 'react-native';

const tell = (error: unknown) => console.warn('usePreventScreenCapture >>> ', error);

let holders = 0;

/** Only needed on iPhones: they hide the app as soon as it isn't active. On Android, the other call already does it. */
function coverInListOfApplications(change: 1 | -1): void {
  if (Platform.OS !== 'ios') return;
  holders += change;
  if (change === 1 && holders === 1) enableAppSwitcherProtectionAsync(1).catch(tell);
  if (holders === 0) disableAppSwitcherProtectionAsync().catch(tell);
}

/**
 * While the component is mounted, the screen can't be captured: no screenshots, recordings or previews in the app
 * switcher.
 */
export function usePreventScreenCapture(): void {
  const key = useId();
  useEffect(() => {
    preventScreenCaptureAsync(key).catch(tell);
    coverInListOfApplications(1);
    return () => {
      coverInListOfApplications(-1);
      allowScreenCaptureAsync(key).catch(tell);
    };
  }, [key]);
}
