import { createContext, type ReactNode, use, useEffect, useMemo, useState } from 'react';
import { type SharedValue, useDerivedValue, useSharedValue } from 'react-native-reanimated';

/** How far a page counts as scrollable while nobody has measured it. */
export const DECAY_CLAMP_MAX = 240;

/** Where everything stands. Read and written on the UI thread, so that header, tab bar and lists move as one. */
export interface ScrollState {
  /** The focused page. */
  tabIndexSV: SharedValue<number>;
  /** How far the list of each page has scrolled, by page index. */
  scrollOffsetMapSV: SharedValue<Readonly<Record<number, number>>>;
  /** How far the focused page has. */
  scrollOffsetSV: SharedValue<number>;
  /** How far each page's list can scroll. */
  scrollableOffsetMapSV: SharedValue<Readonly<Record<number, number>>>;
  /** How far the focused page can. */
  scrollableOffsetSV: SharedValue<number>;
  headerHeightSV: SharedValue<number>;
  /** Where a drag or a fling on the header wants the focused list to be. */
  controlledScroll: SharedValue<number>;
  isDragging: SharedValue<boolean>;
  isDecaying: SharedValue<boolean>;
}

interface ScrollableTabView {
  scroll: ScrollState;
  /** The space that header and tab bar take at the top of every page. */
  headerHeight: number;
  tabBarHeight: number;
  setHeaderHeight: (height: number) => void;
  setTabBarHeight: (height: number) => void;
  refreshing: boolean;
  onRefresh?: () => void;
}

const ScrollableTabViewContext = createContext<ScrollableTabView | undefined>(undefined);

export function useScrollableTabView(): ScrollableTabView {
  const view = use(ScrollableTabViewContext);
  if (!view) throw new Error('useScrollableTabView: the caller stands in no ScrollableTabViewContainer.');
  return view;
}

interface Props {
  index: number;
  refreshing?: boolean;
  onRefresh?: () => void;
  children: ReactNode;
}

export function ScrollableTabViewContextProvider({ index, refreshing = false, onRefresh, children }: Props) {
  const tabIndexSV = useSharedValue(index);
  const scrollOffsetMapSV = useSharedValue<Readonly<Record<number, number>>>({});
  const scrollableOffsetMapSV = useSharedValue<Readonly<Record<number, number>>>({});
  const headerHeightSV = useSharedValue(0);
  const controlledScroll = useSharedValue(0);
  const isDragging = useSharedValue(false);
  const isDecaying = useSharedValue(false);
  const scrollOffsetSV = useDerivedValue(
    () => scrollOffsetMapSV.value[tabIndexSV.value] ?? 0,
    [scrollOffsetMapSV, tabIndexSV],
  );
  const scrollableOffsetSV = useDerivedValue(
    () => scrollableOffsetMapSV.value[tabIndexSV.value] ?? DECAY_CLAMP_MAX,
    [scrollableOffsetMapSV, tabIndexSV],
  );
  const [headerHeight, setHeaderHeight] = useState(0);
  const [tabBarHeight, setTabBarHeight] = useState(0);

  useEffect(() => {
    tabIndexSV.value = index;
  }, [index, tabIndexSV]);

  const scroll = useMemo<ScrollState>(
    () => ({
      tabIndexSV,
      scrollOffsetMapSV,
      scrollOffsetSV,
      scrollableOffsetMapSV,
      scrollableOffsetSV,
      headerHeightSV,
      controlledScroll,
      isDragging,
      isDecaying,
    }),
    [
      tabIndexSV,
      scrollOffsetMapSV,
      scrollOffsetSV,
      scrollableOffsetMapSV,
      scrollableOffsetSV,
      headerHeightSV,
      controlledScroll,
      isDragging,
      isDecaying,
    ],
  );
  const view = useMemo<ScrollableTabView>(
    () => ({
      scroll,
      headerHeight,
      tabBarHeight,
      setHeaderHeight(height) {
        headerHeightSV.value = height;
        setHeaderHeight(height);
      },
      setTabBarHeight,
      refreshing,
      onRefresh,
    }),
    [scroll, headerHeight, tabBarHeight, headerHeightSV, refreshing, onRefresh],
  );

  return <ScrollableTabViewContext value={view}>{children}</ScrollableTabViewContext>;
}
