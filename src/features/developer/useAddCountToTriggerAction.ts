import { useRef } from 'react';

/** Two taps that are further apart don't belong together. */
const QUICK_MS = 600;

/** Gives a tap handler that runs the action after so many quick taps. */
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
