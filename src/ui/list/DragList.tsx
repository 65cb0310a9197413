/*
 * Draws a list of equally high rows that can be reordered by a strip at their end. The pan gesture
 * records where the finger is, `follow` turns that into a place for a floating copy and into a new
 * order, and a frame loop scrolls near the edges and calls `follow` again. Finger, scroll offset
 * and height live in refs, so that they can change without a render. On release the new order goes
 * to `onReordered` and stays visible until `data` is another array.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { Late } from '@/ui/late/Late';
import { useTheme } from '@/ui/theme/useTheme';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { ScreenMetrics } from './ScreenMetrics';

/** The area at the end of a row where it can be dragged. */
export const DRAG_HANDLE_WIDTH = 56;
/** Near the list's edges, dragging also scrolls it, by at most `STEP` per frame. */
const EDGE = 72;
const STEP = 14;

interface Props<T> {
  data: readonly T[];
  keyExtractor: (item: T) => string;
  renderItem: (item: T) => ReactElement;
  /**
   * Each row gets exactly this height, so that dividing a position by it gives the row's index.
   */
  rowHeight: number;
  /** The free space below the last row. */
  endSpace: number;
  /** Whether a row can be dragged. By default all can. */
  canDrag?: (item: T) => boolean;
  /** Called with the rows in their new order after a drag. */
  onReordered: (items: T[]) => void;
}

/**
 * `to` is an index in the list without the moved row: moving 0 to 2 in [a, b, c] leaves [b, c] and
 * gives [b, c, a]. The input isn't changed.
 */
export function move<T>(items: readonly T[], from: number, to: number): T[] {
  const rest = items.filter((_, index) => index !== from);
  return [...rest.slice(0, to), ...items.slice(from, from + 1), ...rest.slice(to)];
}

interface Held<T> {
  item: T;
  order: readonly T[];
}

/**
 * A list whose rows can be reordered by dragging. All rows share one gesture, because a row that is scrolled
 * out of view is unmounted, and its own gesture would end.
 */
export function DragList<T>({
  data,
  keyExtractor,
  renderItem,
  rowHeight,
  endSpace,
  canDrag,
  onReordered,
}: Props<T>) {
  const { colors } = useTheme();
  const list = useRef<FlashListRef<T>>(null);
  // `list` is the height of the visible area, `offset` how far its content is scrolled.
  const size = useRef({ list: 0, offset: 0 });
  // `y` counts from the top of the visible area, `grip` from the top of the held row, so `y -
  // grip` is where that row begins.
  const finger = useRef({ y: 0, grip: 0 });
  const top = useSharedValue(0);
  const [held, setHeld] = useState<Held<T>>();
  /** The new order, shown until the parent's data has been updated. */
  const [dropped, setDropped] = useState<{ from: readonly T[]; order: readonly T[] }>();
  // A held row's order comes first. A dropped order only counts while `data` is the very array it
  // was made from, so a new array from the parent replaces it, even one with another order.
  const order = held?.order ?? (dropped?.from === data ? dropped.order : data);
  const latest = useLatestRef({ data, order, held, canDrag, onReordered });

  const follow = useCallback(() => {
    const { y, grip } = finger.current;
    // Keeps the floating row above the free space. If the area is too low for that, the row stays
    // at 0.
    const lowest = Math.max(0, size.current.list - endSpace - rowHeight);
    top.value = Math.min(Math.max(0, y - grip), lowest);
    setHeld(last => {
      if (!last) return last;
      const from = last.order.indexOf(last.item);
      // The middle of the held row decides its place: with rows of 60, a top of 100 and no
      // scrolling it is at 130, which is index 2.
      const middle = top.value + size.current.offset + rowHeight / 2;
      const to = Math.min(last.order.length - 1, Math.max(0, Math.floor(middle / rowHeight)));
      return from === to ? last : { ...last, order: move(last.order, from, to) };
    });
  }, [top, rowHeight, endSpace]);

  const isHeld = !!held;
  // Depends on whether a row is held and not on `held` itself, so the loop isn't restarted each
  // time the order changes.
  useEffect(() => {
    if (!isHeld) return;
    let frame = requestAnimationFrame(function scroll() {
      const { y } = finger.current;
      const { list: height, offset } = size.current;
      // Zero between the edges, negative near the top and positive near the bottom. A finger at 36
      // in a high list gives -36, half of `EDGE`, and so scrolls by -7 in this frame.
      const pull = Math.min(0, y - EDGE) + Math.max(0, y - (height - EDGE));
      const end = Math.max(0, latest.current.order.length * rowHeight + endSpace - height);
      const next = Math.min(end, Math.max(0, offset + (Math.max(-EDGE, Math.min(EDGE, pull)) / EDGE) * STEP));
      if (next !== offset) {
        // Set here without waiting for `onScroll`, because `follow` needs the new offset at once
        // to find the row under a resting finger.
        size.current.offset = next;
        list.current?.scrollToOffset({ offset: next, animated: false });
        follow();
      }
      frame = requestAnimationFrame(scroll);
    });
    return () => cancelAnimationFrame(frame);
  }, [isHeld, latest, rowHeight, endSpace, follow]);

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
          // Read from the ref, so that new rows or callbacks don't create another gesture in the
          // middle of a drag.
          const { order: rows, canDrag: isFree } = latest.current;
          const place = y + size.current.offset;
          const item = rows[Math.floor(place / rowHeight)];
          // Below the last row there is no item. Nothing is held then, and `follow` leaves the
          // order alone.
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
          // Also runs after a touch that held no row, so `last` may be undefined. An unchanged
          // order isn't reported either.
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
      <View collapsable={false} style={[{ height: rowHeight }, item === heldItem && styles.gap]}>
        {/* The list renders all its rows at once, so defer their content. */}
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
          contentContainerStyle={{ paddingBottom: endSpace }}
          scrollEnabled={!held}
          showsVerticalScrollIndicator={false}
          // Otherwise the list would scroll to keep a moved row in place.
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
