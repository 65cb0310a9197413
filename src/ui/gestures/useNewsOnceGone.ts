import { useLayoutEffect, useRef } from 'react';
import { lastPressAt } from './lastPress';
import { noteNews } from './secondPress';

/**
 * For buttons: if the last one that was pressed goes, the next step of a page, or the one before, has taken its place. The
 * returned function has to be called at each press.
 */
export function useNewsOnceGone(): () => void {
  const pressedAt = useRef<number>(undefined);
  useLayoutEffect(
    () => () => {
      if (pressedAt.current === lastPressAt()) noteNews();
    },
    [],
  );
  return () => {
    pressedAt.current = lastPressAt();
  };
}
