import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { announce } from '@/platform/screenReader';

/** Progress can change faster than anybody speaks. Only the latest text is read after this time. */
const PAUSE_MS = 3000;

/** Screen readers read the text when it appears and whenever it changes, unless another screen is on top. */
export function useAnnounced(text: string | undefined): void {
  const navigation = use(NavigationContext);
  const saidAt = useRef(-PAUSE_MS);
  useEffect(() => {
    if (!text?.trim()) return;
    const say = () => {
      if (!(navigation?.isFocused() ?? true)) return;
      saidAt.current = performance.now();
      announce(text);
    };
    const wait = saidAt.current + PAUSE_MS - performance.now();
    if (wait <= 0) return say();
    const timer = setTimeout(say, wait);
    return () => clearTimeout(timer);
  }, [text, navigation]);
}
