import { useRef } from 'react';

/** The maximum time between two taps. */
const QUICK_MS = 600;

/** Returns a tap handler that runs the action after `count` quick taps. */
export function useAddCountToTriggerAction(action: () => void, count: number): () => void {
  const taps = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return () => {
    clearTimeout(timer.current);
    taps.current += 1;
    if (taps.current === count) {
      taps.current = 0;
      action();
      return;
    }
    timer.current = setTimeout(() => {
      taps.current = 0;
    }, QUICK_MS);
  };
}
