import { useState } from 'react';
import {
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** A header over a list whose upper part scrolls away with it. It moves on the animation thread. */
export function useCollapsibleFloatingHeader() {
  const offset = useSharedValue(0);
  /** How high the part is that goes. */
  const distance = useSharedValue(0);
  const [isCollapsed, setIsCollapsed] = useState(false);
  const onScroll = useAnimatedScrollHandler(event => {
    offset.value = event.contentOffset.y;
  }, []);
  useAnimatedReaction(
    () => distance.value > 0 && offset.value >= distance.value,
    (isNow, wasBefore) => {
      if (isNow !== wasBefore) scheduleOnRN(setIsCollapsed, isNow);
    },
    [offset, distance],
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
