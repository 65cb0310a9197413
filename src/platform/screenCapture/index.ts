import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import { useEffect, useId } from 'react';

/**
 * While the caller is there, what the phone shows gets into no picture: no screenshot, no recording, and not the one
 * that the phone itself stores for its list of applications.
 */
export function usePreventScreenCapture(): void {
  const key = useId();
  useEffect(() => {
    const tell = (error: unknown) => console.warn('usePreventScreenCapture >>> ', error);
    preventScreenCaptureAsync(key).catch(tell);
    return () => {
      allowScreenCaptureAsync(key).catch(tell);
    };
  }, [key]);
}
