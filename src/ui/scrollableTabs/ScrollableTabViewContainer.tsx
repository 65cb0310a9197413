import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withDecay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ignoreNextPress } from '@/ui/gestures/ignoreNextPress';
import { APPEAR } from '@/ui/overlay/motion';
import { ScrollableTabViewContextProvider, useScrollableTabView } from './context';
import { PagedTabs } from './PagedTabs';

interface ContainerProps {
  style?: StyleProp<ViewStyle>;
  /** The focused page. */
  index: number;
  onIndexChange: (index: number) => void;
  /** What scrolls away with the list of the focused page. */
  renderHeader: () => ReactNode;
  /** What then stays at the top. */
  renderTabBar: () => ReactNode;
  refreshing?: boolean;
  onRefresh?: () => void;
  children: ReactNode;
}

/** Swiped pages of lists under one header, which scrolls away, and one tab bar, which stays. */
export function ScrollableTabViewContainer({
  style,
  index,
  onIndexChange,
  renderHeader,
  renderTabBar,
  refreshing,
  onRefresh,
  children,
}: ContainerProps) {
  return (
    <GestureHandlerRootView style={[styles.root, style]}>
      <ScrollableTabViewContextProvider index={index} refreshing={refreshing} onRefresh={onRefresh}>
        <PagedTabs index={index} onIndexChange={onIndexChange}>
          {children}
        </PagedTabs>
        <StickyTabBar renderTabBar={renderTabBar} />
        <ScrollableTabViewHeader renderHeader={renderHeader} />
      </ScrollableTabViewContextProvider>
    </GestureHandlerRootView>
  );
}

/** One page. It is never optimised away: the pager counts its children on the platform's side. */
export function ScrollableTabViewPage({ children }: { children: ReactNode }) {
  return (
    <View style={styles.page} collapsable={false}>
      {children}
    </View>
  );
}

/** How far the header has been scrolled out of view. */
function useHeaderShift() {
  const { scrollOffsetSV, tabIndexSV, headerHeightSV } = useScrollableTabView().scroll;
  const shift = useSharedValue(0);
  useAnimatedReaction(
    () => ({
      shift: Math.min(Math.max(scrollOffsetSV.value, 0), headerHeightSV.value),
      index: tabIndexSV.value,
    }),
    (now, before) => {
      // Another page may have scrolled less far; the header then slides to its place and does not jump.
      const pageChanged = before && before.index !== now.index;
      shift.value = pageChanged ? withTiming(now.shift, APPEAR) : now.shift;
    },
    [scrollOffsetSV, tabIndexSV, headerHeightSV, shift],
  );
  return shift;
}

function StickyTabBar({ renderTabBar }: { renderTabBar: () => ReactNode }) {
  const { headerHeight, setTabBarHeight } = useScrollableTabView();
  const shift = useHeaderShift();
  const position = useAnimatedStyle(
    () => ({ transform: [{ translateY: headerHeight - shift.value }] }),
    [headerHeight, shift],
  );
  return (
    <Animated.View
      // Until the header is measured, the bar would stand in its place.
      style={[styles.top, position, { opacity: headerHeight ? 1 : 0 }]}
      onLayout={event => setTabBarHeight(event.nativeEvent.layout.height)}
    >
      {renderTabBar()}
    </Animated.View>
  );
}

function ScrollableTabViewHeader({ renderHeader }: { renderHeader: () => ReactNode }) {
  const { scroll, setHeaderHeight } = useScrollableTabView();
  const { scrollOffsetSV, scrollableOffsetSV, controlledScroll, isDragging, isDecaying } = scroll;
  const start = useSharedValue(0);
  const shift = useHeaderShift();
  const position = useAnimatedStyle(() => ({ transform: [{ translateY: -shift.value }] }), [shift]);

  const drag = Gesture.Pan()
    .activeOffsetY([-10, 10])
    .failOffsetX([-10, 10])
    .onStart(() => {
      scheduleOnRN(ignoreNextPress);
      start.value = scrollOffsetSV.value;
      controlledScroll.value = start.value;
      isDecaying.value = false;
      isDragging.value = true;
    })
    .onUpdate(event => {
      const wanted = start.value - event.translationY;
      controlledScroll.value = Math.min(Math.max(wanted, 0), scrollableOffsetSV.value);
    })
    .onEnd(event => {
      isDragging.value = false;
      isDecaying.value = true;
      const clamp: [number, number] = [0, scrollableOffsetSV.value];
      controlledScroll.value = withDecay({ velocity: -event.velocityY, clamp }, () => {
        isDecaying.value = false;
      });
    });

  return (
    <GestureDetector gesture={drag}>
      <Animated.View
        style={[styles.top, position]}
        onLayout={event => setHeaderHeight(event.nativeEvent.layout.height)}
      >
        {renderHeader()}
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, overflow: 'hidden' },
  page: { flex: 1 },
  top: { position: 'absolute', top: 0, left: 0, right: 0 },
});
