import { createContext, type RefObject, use, useCallback, useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { space } from '@/ui/theme/scale';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** Scrolls the form or sheet until the given view is visible. */
export const RevealContext = createContext<(view: RefObject<View | null>) => void>(() => {});

/**
 * For error messages, for what an alert speaks of, and for what has just been opened: on small phones, it could be hidden
 * below the visible part.
 */
export function useRevealed(isDue: boolean): RefObject<View | null> {
  const view = useRef<View>(null);
  const reveal = use(RevealContext);
  useEffect(() => {
    if (isDue) reveal(view);
  }, [isDue, reveal]);
  return view;
}

/** How far to scroll for a view that ends that far below the visible part, and begins that far above it. */
type ToDistance = (below: number, above: number) => number;

/** For the `ScrollView` around a `RevealContext`. */
export function useReveal(toDistance: ToDistance, animated = true) {
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(0);
  const latest = useLatestRef(toDistance);
  const reveal = useCallback(
    (view: RefObject<View | null>) => {
      scroll.current?.getNativeScrollRef()?.measureInWindow((_x, top, _width, visible) =>
        view.current?.measureInWindow((_left, y, _w, own) => {
          const distance = latest.current(y + own + space.xs - (top + visible), top - y);
          if (distance) scroll.current?.scrollTo({ y: Math.max(0, offset.current + distance), animated });
        }),
      );
    },
    [latest, animated],
  );
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  };
  // From 17 on, Android leaves out events, and with them where a fast swipe has ended.
  return { reveal, scrollProps: { ref: scroll, scrollEventThrottle: 16, onScroll } };
}
