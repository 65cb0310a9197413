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
  /** A row is drawn anew when its object is another one. */
  data: readonly T[];
  rowRenderer: (row: { item: T; index: number }) => ReactElement | null;
  /** For rows that change places, as in a search: each of them keeps its view, and isn't drawn anew. */
  keyExtractor?: (item: T) => string;
  style?: StyleProp<ViewStyle>;
  headerComponent?: ReactElement;
  footerComponent?: ReactElement;
  /** Shown in place of the rows when there are none; the header stays as it is. */
  emptyComponent?: ReactElement;
  /** Tells the lists apart that take turns below one header. The next one begins where the last one was left. */
  listKey?: string;
  isHorizontal?: boolean;
  /** Called when the end of the rows comes closer than `onEndReachedThreshold`, in points. */
  onEndReached?: () => void;
  onEndReachedThreshold?: number;
  /** How far beyond the window rows are drawn in advance, in points. */
  renderAheadOffset?: number;
  initialItemHeight?: number;
  initialItemWidth?: number;
  /** Every row keeps the initial size, whatever it holds. */
  disableDynamicDimension?: boolean;
  refreshTintColor?: string;
  initialOffset?: number;
  scrollToTopRef?: RefObject<(() => void) | undefined>;
  scrollToIndexRef?: RefObject<((index: number, animated?: boolean) => void) | undefined>;
  /** Brings a row that has grown into sight, as far as it fits; one that is in sight stays where it is. */
  revealRef?: RefObject<((index: number) => void) | undefined>;
  onScroll?: (event: ScrollEvent, offsetX: number, offsetY: number) => void;
  onScrollEndDrag?: (event: ScrollEvent) => void;
  onItemLayout?: (index: number) => void;
}

/** At first the list draws two rows, measures them and draws the next two: four screens drawn before people see one. */
const IN_ONE_GO = { initialDrawBatchSize: 20 };

/** The list doesn't scroll along with a row that has moved. */
const STAYS = { disabled: true };

type RowProps<T> = { item: T; index: number; place: ViewStyle } & Pick<RecyclerViewProps<T>, 'rowRenderer'>;

/**
 * A component of its own, so that an error of one row stays in that row. The list mounts all of its rows in one go; so
 * each takes its place first, and what it holds is drawn in slices.
 */
function Row<T>({ rowRenderer, place, ...row }: RowProps<T>) {
  const isDrawn = useDeferredValue(true, false);
  const list = useFlashListContext();
  const hasPlace = useRef(isDrawn);
  useLayoutEffect(() => {
    // Before anybody sees it: the row may be higher than its place.
    if (isDrawn && !hasPlace.current) list?.layout();
    hasPlace.current = isDrawn;
  }, [isDrawn, list]);
  return isDrawn ? rowRenderer(row) : <View style={place} />;
}
const renderFailedRow = (tryAgain: () => void) => <FailedRow onTryAgain={tryAgain} />;

/** Below one header, a list is at least as high as the one before it was seen: it would pull the header down again. */
function useTurns(listKey: string | undefined) {
  'use no memo';
  const seenToRef = useRef(0);
  const [turn, setTurn] = useState({ listKey, minHeight: 0 });
  if (turn.listKey !== listKey) setTurn({ listKey, minHeight: seenToRef.current });
  return { seenToRef, minHeight: turn.minHeight };
}

/**
 * A list of any length: only the rows near the window exist, and they take over each other's views.
 *
 * It notes the places of its rows while it is drawn. A drawing in slices that is given up would leave places that aren't
 * those of its rows; so other rows come in a drawing of their own, in one go.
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

  const { seenToRef, minHeight } = useTurns(listKey);
  const closesKeyboard = useRef(true);
  const handleScroll = (event: ScrollEvent) => {
    const { x, y } = event.nativeEvent.contentOffset;
    seenToRef.current = y + event.nativeEvent.layoutMeasurement.height;
    onScroll?.(event, x, y);
    if (closesKeyboard.current) Keyboard.dismiss();
    closesKeyboard.current = false;
  };
  const handleScrollEndDrag = (event: ScrollEvent) => {
    closesKeyboard.current = true;
    onScrollEndDrag?.(event);
  };

  /** A list that another page covers has no height, and takes that for its end: it would ask for more without end. */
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
          // The list counts in windows.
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
          onScrollEndDrag={handleScrollEndDrag}
        />
      )}
    </PullToRefreshLayout>
  );
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  // The empty state may stand in the middle of the list's place.
  empty: { flexGrow: 1 },
});
