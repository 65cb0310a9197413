import { Children, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';
import { CoverableView } from '@/ui/overlay/CoverableView';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { pagePlace } from './pagePlace';

interface Props extends Pick<ScrollViewProps, 'onScrollBeginDrag' | 'onScrollEndDrag'> {
  index: number;
  /** Called during a swipe with the index of the page that fills more than half of the view. */
  onIndexChange: (index: number) => void;
  children: ReactNode;
}

/** Pages that can be swiped horizontally. */
export function PagedTabs({ index, onIndexChange, children, ...drag }: Props) {
  const pager = useRef<ScrollView>(null);
  const count = Children.count(children);
  const screen = useWindowDimensions();
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const shown = useRef(index);
  /** The target of a programmatic scroll. Pages that it passes don't count as selected. */
  const target = useRef<number>(undefined);

  useEffect(() => {
    if (!width || shown.current === index) return;
    shown.current = index;
    target.current = index;
    pager.current?.scrollTo({ x: pagePlace(index, count) * width, animated: true });
  }, [index, width, count]);

  // Only scroll once the width is known. Before that, the first page would stay visible.
  const latestCount = useLatestRef(count);
  useLayoutEffect(() => {
    if (width)
      pager.current?.scrollTo({ x: pagePlace(shown.current, latestCount.current) * width, animated: false });
  }, [width, latestCount]);

  const onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = event.nativeEvent;
    // The view has another width, which the pages don't have yet.
    if (Math.abs(layoutMeasurement.width - width) > 1) return;
    const next = pagePlace(Math.round(contentOffset.x / width), count);
    if (target.current !== undefined && target.current !== next) return;
    target.current = undefined;
    if (next === shown.current) return;
    shown.current = next;
    onIndexChange(next);
  };

  return (
    <ScrollView
      {...drag}
      ref={pager}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onTouchStart={() => {
        target.current = undefined;
      }}
      onLayout={event => {
        const size = event.nativeEvent.layout;
        setSize({ width: size.width, height: size.height });
      }}
      style={StyleSheet.absoluteFill}
    >
      {Children.map(children, (page, place) => (
        // Without a width, each letter would be on its own line, and the content below would jump.
        <CoverableView covered={place !== index} style={width ? { width, height } : { width: screen.width }}>
          {page}
        </CoverableView>
      ))}
    </ScrollView>
  );
}
