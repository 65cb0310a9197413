import { useState } from 'react';
import {
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/**
 * A header whose upper part scrolls away with the list below. Animated on the UI thread. It counts as collapsed once only
 * the last `rest` points of that part are left: a short list may not scroll any further.
 */
export function useCollapsibleFloatingHeader(rest: number) {
  const offset = useSharedValue(0);
  /** The height of the part that scrolls away. */
  const distance = useSharedValue(0);
  const [isCollapsed, setIsCollapsed] = useState(false);
  const onScroll = useAnimatedScrollHandler(event => {
    offset.value = event.contentOffset.y;
  }, []);
  useAnimatedReaction(
    () => distance.value > 0 && offset.value >= distance.value - rest,
    (isNow, wasBefore) => {
      if (isNow !== wasBefore) scheduleOnRN(setIsCollapsed, isNow);
    },
    [offset, distance, rest],
  );
  const headerStyle = useAnimatedStyle(
    () => ({ transform: [{ translateY: -Math.min(Math.max(offset.value, 0), distance.value) }] }),
    [offset, distance],
  );
  const onCollapseDistanceMeasured = (height: number) => {
    distance.value = height;
  };
  return { isCollapsed, onScroll, headerStyle, onCollapseDistanceMeasured };
}
