import { FlashList, type FlashListRef, useFlashListContext } from '@shopify/flash-list';
import {
  memo,
  type ReactElement,
  type RefObject,
  useCallback,
  useDeferredValue,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  Keyboard,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { height as sizes } from '@/ui/theme/scale';
import { FailedRow } from './FailedRow';
import { PullToRefreshLayout, type PullToRefreshProps } from './PullToRefreshLayout';
import { ScreenMetrics } from './ScreenMetrics';
import { useLayoutProvider } from './useLayoutProvider';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

interface RecyclerViewProps<T>
  extends PullToRefreshProps,
    Pick<ScrollViewProps, 'snapToOffsets' | 'snapToInterval' | 'decelerationRate' | 'scrollEnabled'> {
  /** A row only renders again if its object changes. */
  data: readonly T[];
  rowRenderer: (row: { item: T; index: number }) => ReactElement | null;
  /** For rows that change places, for example in a search: each keeps its view and doesn't render again. */
  keyExtractor?: (item: T) => string;
  style?: StyleProp<ViewStyle>;
  headerComponent?: ReactElement;
  footerComponent?: ReactElement;
  /** Shown instead of the rows if there are none. The header stays. */
  emptyComponent?: ReactElement;
  /** Identifies lists that follow each other in one place. A new one begins at the top. */
  listKey?: string;
  /**
   * With `listKey`: the height of the header above all these lists. A new list keeps the header where it is, and one that
   * was scrolled further than that has a position of its own.
   */
  getHeaderHeight?: () => number;
  /** What the rows were searched for. With another text, the list goes to the top, where the results begin. */
  searchText?: string;
  isHorizontal?: boolean;
  /** Called when the remaining distance to the end is less than `onEndReachedThreshold`, in points. */
  onEndReached?: () => void;
  onEndReachedThreshold?: number;
  /** How far outside the visible area rows are rendered, in points. */
  renderAheadOffset?: number;
  initialItemHeight?: number;
  initialItemWidth?: number;
  /** All rows keep the initial size, whatever their content. */
  disableDynamicDimension?: boolean;
  refreshTintColor?: string;
  initialOffset?: number;
  scrollToTopRef?: RefObject<(() => void) | undefined>;
  scrollToIndexRef?: RefObject<((index: number, animated?: boolean) => void) | undefined>;
  /** Scrolls as little as needed to show a row that has grown. */
  revealRef?: RefObject<((index: number) => void) | undefined>;
  onScroll?: (event: ScrollEvent, offsetX: number, offsetY: number) => void;
  onScrollEndDrag?: (event: ScrollEvent) => void;
  onItemLayout?: (index: number) => void;
}

/** By default, the list needs four renders to fill a screen: two rows, then the next ones. */
const IN_ONE_GO = { initialDrawBatchSize: 20 };

/** Prevents scrolling when a row has moved. */
const STAYS = { disabled: true };

type RowProps<T> = { item: T; index: number; place: ViewStyle } & Pick<RecyclerViewProps<T>, 'rowRenderer'>;

/**
 * A separate component, so that an error only affects one row. The list mounts all its rows at once, so each
 * first reserves its space and renders its content later.
 */
function Row<T>({ rowRenderer, place, ...row }: RowProps<T>) {
  const isDrawn = useDeferredValue(true, false);
  const list = useFlashListContext();
  const hasPlace = useRef(isDrawn);
  useLayoutEffect(() => {
    // Update the layout before it is visible, because the row may be higher than the reserved space.
    if (isDrawn && !hasPlace.current) list?.layout();
    hasPlace.current = isDrawn;
  }, [isDrawn, list]);
  return isDrawn ? rowRenderer(row) : <View style={place} />;
}
const renderFailedRow = (tryAgain: () => void) => <FailedRow onTryAgain={tryAgain} />;

/** The position of a list that follows another one. Only a header that they share stays where it is. */
function findOffset(current: number, own: number, headerHeight: number | undefined): number {
  if (headerHeight === undefined) return 0;
  return own > headerHeight ? own : Math.min(current, headerHeight);
}

/** Finds the position and the height for each list. A list that is too short would let the header jump down. */
function useTurns({
  listKey,
  getHeaderHeight,
}: Pick<RecyclerViewProps<never>, 'listKey' | 'getHeaderHeight'>) {
  'use no memo';
  const seen = useRef({ y: 0, height: 0 });
  const offsets = useRef(new Map<string | undefined, number>());
  const [turn, setTurn] = useState({ listKey, offset: 0, minHeight: 0 });
  if (turn.listKey !== listKey) {
    const { y, height } = seen.current;
    offsets.current.set(turn.listKey, y);
    const offset = findOffset(y, offsets.current.get(listKey) ?? 0, getHeaderHeight?.());
    setTurn({ listKey, offset, minHeight: offset + height });
  }
  return { seen, turn };
}

/**
 * A list of any length. Only the rows near the visible area exist, and they reuse each other's views.
 * The list stores row positions while rendering. A deferred render that React discards would leave wrong
 * positions, so changed rows are rendered separately and at once.
 */
export function RecyclerView<T>(props: RecyclerViewProps<T>) {
  const { data } = props;
  const [drawn, setDrawn] = useState(data);
  useLayoutEffect(() => setDrawn(data), [data]);
  return <Rows {...props} isStill={data !== drawn} />;
}

const Rows = memo(DrawnRows, (_, { isStill }) => isStill) as typeof DrawnRows;

function DrawnRows<T>({
  data,
  rowRenderer,
  keyExtractor,
  style,
  headerComponent,
  footerComponent,
  emptyComponent,
  listKey,
  getHeaderHeight,
  searchText,
  isHorizontal = false,
  onEndReached,
  onEndReachedThreshold = isHorizontal ? ScreenMetrics.screenWidth : ScreenMetrics.screenHeight,
  renderAheadOffset = isHorizontal ? ScreenMetrics.screenWidth : ScreenMetrics.screenHeight,
  initialItemHeight,
  initialItemWidth,
  disableDynamicDimension = false,
  canPullToRefresh,
  onRefresh,
  refreshing,
  refreshTintColor,
  initialOffset,
  scrollToTopRef,
  scrollToIndexRef,
  revealRef,
  snapToOffsets,
  snapToInterval,
  decelerationRate = 'normal',
  scrollEnabled = true,
  onScroll,
  onScrollEndDrag,
  onItemLayout,
}: RecyclerViewProps<T> & { isStill: boolean }) {
  const list = useRef<FlashListRef<T>>(null);
  const screen = useWindowDimensions();
  const layout = useLayoutProvider(initialItemHeight, initialItemWidth);

  useLayoutEffect(() => {
    if (scrollToTopRef) scrollToTopRef.current = () => list.current?.scrollToTop({ animated: true });
    if (scrollToIndexRef) {
      scrollToIndexRef.current = (index, animated = false) =>
        void list.current?.scrollToIndex({ index, animated });
    }
    if (revealRef) {
      revealRef.current = index => {
        const row = list.current?.getLayout(index);
        if (!list.current || !row) return;
        const top = list.current.getFirstItemOffset() + row.y;
        const offset = Math.min(top, top + row.height - list.current.getWindowSize().height);
        if (offset > list.current.getAbsoluteLastScrollOffset()) {
          list.current.scrollToOffset({ offset, animated: true });
        }
      };
    }
  });

  const { seen, turn } = useTurns({ listKey, getHeaderHeight });
  const { minHeight } = turn;
  useLayoutEffect(() => {
    if (turn.offset === seen.current.y) return;
    const scroll = () => list.current?.scrollToOffset({ offset: turn.offset, animated: false });
    scroll();
    // Android scrolls before it has the new rows, and so only as far as the old list reaches.
    const frame = requestAnimationFrame(scroll);
    return () => cancelAnimationFrame(frame);
  }, [turn, seen]);
  const searched = useRef(searchText);
  useLayoutEffect(() => {
    if (searched.current === searchText) return;
    searched.current = searchText;
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [searchText]);
  const handleScroll = (event: ScrollEvent) => {
    const { x, y } = event.nativeEvent.contentOffset;
    seen.current = { y, height: event.nativeEvent.layoutMeasurement.height };
    onScroll?.(event, x, y);
  };

  /** A list that is covered by another page has no height, and would load more rows forever. */
  const handleEndReached = () => {
    if (list.current?.getWindowSize().height) onEndReached?.();
  };

  const isEmpty = !data.length;
  const { width, height } = layout;
  const renderItem = useCallback(
    ({ item, index }: { item: T; index: number }) => {
      const row = (
        <ErrorBoundary name="row" resetKey={item} renderFailed={renderFailedRow}>
          <Row
            key={listKey}
            item={item}
            index={index}
            rowRenderer={rowRenderer}
            place={{ width: isHorizontal ? width : undefined, height: initialItemHeight ?? sizes.row }}
          />
        </ErrorBoundary>
      );
      if (!disableDynamicDimension && !onItemLayout) return row;
      const size = disableDynamicDimension && [styles.clipped, isHorizontal ? { width } : { height }];
      const onLayout = onItemLayout && ((_: LayoutChangeEvent) => onItemLayout(index));
      return (
        <View style={size} onLayout={onLayout}>
          {row}
        </View>
      );
    },
    [
      rowRenderer,
      listKey,
      initialItemHeight,
      disableDynamicDimension,
      onItemLayout,
      isHorizontal,
      width,
      height,
    ],
  );

  return (
    <PullToRefreshLayout
      canPullToRefresh={canPullToRefresh}
      onRefresh={onRefresh}
      refreshing={refreshing}
      tintColor={refreshTintColor}
    >
      {refreshControl => (
        <FlashList
          ref={list}
          data={data}
          renderItem={renderItem}
          keyExtractor={keyExtractor}
          maintainVisibleContentPosition={STAYS}
          getItemType={layout.getItemType}
          style={StyleSheet.flatten(style)}
          contentContainerStyle={isEmpty ? [styles.empty, { minHeight }] : { minHeight }}
          horizontal={isHorizontal}
          ListHeaderComponent={headerComponent}
          ListEmptyComponent={emptyComponent}
          ListFooterComponent={isEmpty ? undefined : footerComponent}
          drawDistance={renderAheadOffset}
          overrideProps={IN_ONE_GO}
          onEndReached={isEmpty ? undefined : handleEndReached}
          // The list expects a multiple of its own size.
          onEndReachedThreshold={onEndReachedThreshold / (isHorizontal ? screen.width : screen.height)}
          onLoad={() => {
            if (initialOffset) list.current?.scrollToOffset({ offset: initialOffset, animated: false });
          }}
          refreshControl={refreshControl}
          showsHorizontalScrollIndicator={false}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          snapToOffsets={snapToOffsets}
          snapToInterval={snapToInterval}
          snapToAlignment="start"
          decelerationRate={decelerationRate}
          scrollEnabled={scrollEnabled}
          onScroll={handleScroll}
          // Browsers would only report where the scrolling began.
          scrollEventThrottle={16}
          // Only a finger begins a drag. The list also scrolls by itself, while somebody types in its search field.
          onScrollBeginDrag={Keyboard.dismiss}
          onScrollEndDrag={onScrollEndDrag}
        />
      )}
    </PullToRefreshLayout>
  );
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  // Lets the empty state be centred.
  empty: { flexGrow: 1 },
});
