import {
  createContext,
  type ReactNode,
  type RefObject,
  use,
  useCallback,
  useMemo,
  useRef,
  useState,
} from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { makeStyles } from '@/ui/theme/useTheme';
import { HomeTabBar, type HomeTabBarProps, useHomeTabs } from './HomeTabBar';

type BarPlace = RefObject<{ y: number; height: number }>;

const BarContext = createContext({ isAway: false, onPlaced: () => {} });

interface ScrollingProps extends HomeTabBarProps {
  barPlace: BarPlace;
  /** The content above the tab bar. */
  children: ReactNode;
}

/** The tab bar in the list. When it is scrolled out of view, `StickyTabs` shows a copy at the top. */
export function ScrollingTabBar({ barPlace, children, ...bar }: ScrollingProps) {
  const { isAway, onPlaced } = use(BarContext);
  const place = (change: Partial<BarPlace['current']>) => {
    Object.assign(barPlace.current, change);
    onPlaced();
  };
  return (
    <>
      {/* Browsers only report changes of the height, not of the position. */}
      <View onLayout={({ nativeEvent: { layout } }) => place({ y: layout.height })}>{children}</View>
      <View
        collapsable={false}
        aria-hidden={isAway}
        onLayout={({ nativeEvent: { layout } }) => place({ height: layout.height })}
      >
        <HomeTabBar {...bar} />
      </View>
    </>
  );
}

interface Props extends HomeTabBarProps {
  /** The position and height of the tab bar in the list. */
  barPlace: BarPlace;
  /** Renders the list, which must report its scroll position. */
  children: (onScroll: (offsetY: number) => void) => ReactNode;
}

/** The minimum distance of a swipe that changes the tab, in points. */
const SWIPED = 60;

/** Keeps the tab bar visible while a long list scrolls. Swiping over the rows changes the tab. */
export function StickyTabs({ barPlace, children, ...bar }: Props) {
  const styles = useStyles();
  const [isBarAway, setIsBarAway] = useState(false);
  const rowsTop = useSharedValue(0);
  const scrolled = useRef(0);
  const onScroll = useCallback(
    (offsetY: number) => {
      scrolled.current = offsetY;
      const { y, height } = barPlace.current;
      setIsBarAway(height > 0 && offsetY > y);
      rowsTop.value = Math.max(height, y + height - offsetY);
    },
    [barPlace, rowsTop],
  );

  const context = useMemo(
    () => ({ isAway: isBarAway, onPlaced: () => onScroll(scrolled.current) }),
    [isBarAway, onScroll],
  );

  const { tabs, tabIndex, chooseTab } = useHomeTabs(bar.setTrackingEventTab);
  const turn = (direction: number) => chooseTab(tabs[tabIndex + direction]?.key);
  const towardsNext = isLaidOutRightToLeft() ? 1 : -1;
  const swipe = Gesture.Pan()
    .activeOffsetX([-24, 24])
    .failOffsetY([-12, 12])
    .onTouchesDown((event, state) => {
      // Above the rows, swipes belong to charts and images.
      if ((event.allTouches[0]?.y ?? 0) < rowsTop.value) state.fail();
    })
    .onEnd(({ translationX }) => {
      if (Math.abs(translationX) > SWIPED) scheduleOnRN(turn, translationX * towardsNext > 0 ? 1 : -1);
    });

  return (
    <View style={styles.fill}>
      <GestureDetector gesture={swipe} touchAction="pan-y">
        <View style={styles.fill}>
          <BarContext value={context}>{children(onScroll)}</BarContext>
        </View>
      </GestureDetector>
      {isBarAway && (
        <View style={styles.bar}>
          <HomeTabBar {...bar} />
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  fill: { flex: 1 },
  bar: { position: 'absolute', top: 0, start: 0, end: 0, backgroundColor: colors.background },
}));
