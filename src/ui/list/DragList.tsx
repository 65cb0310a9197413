import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { useTheme } from '@/ui/theme/useTheme';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { Late } from './Late';
import { ScreenMetrics } from './ScreenMetrics';

/** Where a touch takes hold of a row: at its end. */
export const DRAG_HANDLE_WIDTH = 56;
/** Near the edges of the list a held row scrolls it, at most so far in a frame. */
const EDGE = 72;
const STEP = 14;

interface Props<T> {
  data: readonly T[];
  keyExtractor: (item: T) => string;
  renderItem: (item: T) => ReactElement;
  /** Of every row. */
  rowHeight: number;
  /** Whether a touch at the end of a row takes hold of it; mostly so. */
  canDrag?: (item: T) => boolean;
  /** Told the rows in their new order once one has been dropped elsewhere. */
  onReordered: (items: T[]) => void;
}

export function move<T>(items: readonly T[], from: number, to: number): T[] {
  const rest = items.filter((_, index) => index !== from);
  return [...rest.slice(0, to), ...items.slice(from, from + 1), ...rest.slice(to)];
}

interface Held<T> {
  item: T;
  order: readonly T[];
}

/**
 * A list of any length whose rows are put in order by their handles, with a finger or a mouse. One gesture serves all
 * rows: a row that scrolls out of sight is drawn no longer, and would take its gesture along.
 */
export function DragList<T>({ data, keyExtractor, renderItem, rowHeight, canDrag, onReordered }: Props<T>) {
  const { colors } = useTheme();
  const list = useRef<FlashListRef<T>>(null);
  const size = useRef({ list: 0, offset: 0 });
  const finger = useRef({ y: 0, grip: 0 });
  const top = useSharedValue(0);
  const [held, setHeld] = useState<Held<T>>();
  /** Shown until the new order comes back from where it is kept. */
  const [dropped, setDropped] = useState<{ from: readonly T[]; order: readonly T[] }>();
  const order = held?.order ?? (dropped?.from === data ? dropped.order : data);
  const latest = useLatestRef({ data, order, held, canDrag, onReordered });

  const follow = useCallback(() => {
    const { y, grip } = finger.current;
    top.value = Math.min(Math.max(0, y - grip), Math.max(0, size.current.list - rowHeight));
    setHeld(last => {
      if (!last) return last;
      const from = last.order.indexOf(last.item);
      const middle = top.value + size.current.offset + rowHeight / 2;
      const to = Math.min(last.order.length - 1, Math.max(0, Math.floor(middle / rowHeight)));
      return from === to ? last : { ...last, order: move(last.order, from, to) };
    });
  }, [top, rowHeight]);

  const isHeld = !!held;
  useEffect(() => {
    if (!isHeld) return;
    let frame = requestAnimationFrame(function scroll() {
      const { y } = finger.current;
      const { list: height, offset } = size.current;
      const pull = Math.min(0, y - EDGE) + Math.max(0, y - (height - EDGE));
      const end = Math.max(0, latest.current.order.length * rowHeight - height);
      const next = Math.min(end, Math.max(0, offset + (Math.max(-EDGE, Math.min(EDGE, pull)) / EDGE) * STEP));
      if (next !== offset) {
        size.current.offset = next;
        list.current?.scrollToOffset({ offset: next, animated: false });
        follow();
      }
      frame = requestAnimationFrame(scroll);
    });
    return () => cancelAnimationFrame(frame);
  }, [isHeld, latest, rowHeight, follow]);

  const drag = useMemo(
    () =>
      Gesture.Pan()
        .runOnJS(true)
        .minDistance(0)
        .hitSlop(
          isLaidOutRightToLeft()
            ? { left: 0, width: DRAG_HANDLE_WIDTH }
            : { right: 0, width: DRAG_HANDLE_WIDTH },
        )
        .onBegin(({ y }) => {
          const { order: rows, canDrag: isFree } = latest.current;
          const place = y + size.current.offset;
          const item = rows[Math.floor(place / rowHeight)];
          if (!item || isFree?.(item) === false) return;
          finger.current = { y, grip: place % rowHeight };
          top.value = y - finger.current.grip;
          setHeld({ item, order: rows });
        })
        .onUpdate(({ y }) => {
          finger.current.y = y;
          follow();
        })
        .onFinalize(() => {
          const { held: last, data: from, onReordered: tell } = latest.current;
          setHeld(undefined);
          if (!last || last.order.every((item, index) => item === from[index])) return;
          setDropped({ from, order: last.order });
          tell([...last.order]);
        }),
    [latest, rowHeight, top, follow],
  );

  const heldItem = held?.item;
  const renderRow = useCallback(
    ({ item }: { item: T }) => (
      <View style={[{ height: rowHeight }, item === heldItem && styles.gap]}>
        {/* The list mounts all of its rows in one go. */}
        <Late>{renderItem(item)}</Late>
      </View>
    ),
    [renderItem, rowHeight, heldItem],
  );
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: top.value }] }), [top]);

  return (
    <GestureDetector gesture={drag}>
      <View
        style={styles.fill}
        onLayout={event => {
          size.current.list = event.nativeEvent.layout.height;
        }}
      >
        <FlashList
          ref={list}
          data={order}
          keyExtractor={keyExtractor}
          renderItem={renderRow}
          drawDistance={ScreenMetrics.screenHeight}
          scrollEnabled={!held}
          showsVerticalScrollIndicator={false}
          // The rows are where their order says, whichever of them the list would rather keep in place.
          maintainVisibleContentPosition={{ disabled: true }}
          onScroll={event => {
            size.current.offset = event.nativeEvent.contentOffset.y;
          }}
          scrollEventThrottle={16}
        />
        {heldItem && (
          <Animated.View
            pointerEvents="none"
            style={[styles.held, { height: rowHeight, outlineColor: colors.stroke }, place]}
          >
            {renderItem(heldItem)}
          </Animated.View>
        )}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  gap: { opacity: 0 },
  held: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    outlineWidth: 1,
    outlineStyle: 'solid',
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.24)',
  },
});
