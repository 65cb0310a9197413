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
  /** What stands above the bar. */
  children: ReactNode;
}

/** The bar above the list. Once it is scrolled out of sight, another one with the same tabs stands for it. */
export function ScrollingTabBar({ barPlace, children, ...bar }: ScrollingProps) {
  const { isAway, onPlaced } = use(BarContext);
  const place = (change: Partial<BarPlace['current']>) => {
    Object.assign(barPlace.current, change);
    onPlaced();
  };
  return (
    <>
      {/* The browser tells of a new height, but not of a new place. */}
      <View onLayout={({ nativeEvent: { layout } }) => place({ y: layout.height })}>{children}</View>
      <View aria-hidden={isAway} onLayout={({ nativeEvent: { layout } }) => place({ height: layout.height })}>
        <HomeTabBar {...bar} />
      </View>
    </>
  );
}

interface Props extends HomeTabBarProps {
  /** Where the bar stands above the list, and how high it is. */
  barPlace: BarPlace;
  /** Draws the list, which tells how far it was scrolled. */
  children: (onScroll: (offsetY: number) => void) => ReactNode;
}

/** How far a finger has to go for another tab, in points. */
const SWIPED = 60;

/** Keeps the bar of the tabs in sight while a long list scrolls, and changes the tab when the rows are swiped. */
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
      // Above the rows, fingers move along charts and pictures.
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
