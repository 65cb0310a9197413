import type { ScrollView } from 'react-native';
import { type AnimatedRef, scrollTo, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import type { ScrollState } from './context';

export type ListHandle = AnimatedRef<ScrollView>;

/** A drag or a fling on the header scrolls the list of the focused page, and no other. */
export function useHeaderDragSync(scroll: ScrollState, pageIndex: number, list: ListHandle) {
  useAnimatedReaction(
    () => {
      const moves = scroll.isDragging.value || scroll.isDecaying.value;
      return moves && scroll.tabIndexSV.value === pageIndex ? scroll.controlledScroll.value : undefined;
    },
    (offset, previous) => {
      if (offset !== undefined && offset !== previous) scrollTo(list, 0, offset, false);
    },
    [scroll, pageIndex, list],
  );
}

/**
 * While the header is partly in view, every other page follows the focused one, so that the header stands where it
 * stood when the page changes. A page that has scrolled past the header keeps its place.
 */
export function followedOffset(focusedOffset: number, ownOffset: number, headerHeight: number) {
  'worklet';
  return focusedOffset < headerHeight && ownOffset <= headerHeight ? focusedOffset : undefined;
}

export function useCrossTabSync(scroll: ScrollState, pageIndex: number, list: ListHandle) {
  const lastIndex = useSharedValue(-1);
  useAnimatedReaction(
    () => ({ offset: scroll.scrollOffsetSV.value, index: scroll.tabIndexSV.value }),
    ({ offset, index }) => {
      if (index !== lastIndex.value) {
        lastIndex.value = index;
        return;
      }
      if (index === pageIndex) return;
      const own = scroll.scrollOffsetMapSV.value[pageIndex] ?? 0;
      const target = followedOffset(offset, own, scroll.headerHeightSV.value);
      if (target !== undefined) scrollTo(list, 0, target, false);
    },
    [scroll, pageIndex, list, lastIndex],
  );
}
