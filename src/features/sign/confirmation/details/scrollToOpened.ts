import { createContext, type RefObject, useCallback, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { height, space } from '@/ui/theme/scale';

/** For how long a part opens. */
export const OPENING_MS = 300;
/** A busy phone needs a little longer. */
const OPENED_MS = OPENING_MS + 50;

type ScrollToOpened = (part: RefObject<View | null>) => () => void;

/** Scrolls the sheet to a part that has just been opened, and returns what cancels this. */
export const ScrollToOpenedContext = createContext<ScrollToOpened>(() => () => {});

/** For a sheet whose last parts may open below what is in sight. */
export function useScrollToOpened() {
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(0);
  const isCalm = useReducedMotion();
  const scrollToOpened = useCallback<ScrollToOpened>(
    part => {
      const before = offset.current;
      const show = () =>
        scroll.current?.getNativeScrollRef()?.measureInWindow((_x, top, _width, visible) =>
          part.current?.measureInWindow((_left, y, _w, own) => {
            const below = y + own + space.xs - (top + visible);
            // What was pressed stays in sight above it.
            const most = y - height.touch - top;
            // Whoever scrolls by now isn't led elsewhere.
            if (offset.current !== before || Math.min(below, most) <= 0) return;
            scroll.current?.scrollTo({ y: before + Math.min(below, most), animated: !isCalm });
          }),
        );
      const timer = setTimeout(show, OPENED_MS);
      return () => clearTimeout(timer);
    },
    [isCalm],
  );
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  };
  return { scrollToOpened, scrollProps: { ref: scroll, scrollEventThrottle: 16, onScroll } };
}
