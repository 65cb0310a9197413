import { Children, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';
import { CoverableView } from '@/ui/overlay/CoverableView';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { pagePlace } from './pagePlace';

interface Props {
  index: number;
  /** Called with the index of a page after a swipe. */
  onIndexChange: (index: number) => void;
  children: ReactNode;
}

/** Pages that can be swiped horizontally. */
export function PagedTabs({ index, onIndexChange, children }: Props) {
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
    const page = event.nativeEvent.contentOffset.x / width;
    const place = Math.round(page);
    if (Math.abs(page - place) * width > 1) return;
    const settled = pagePlace(place, count);
    if (target.current !== undefined && target.current !== settled) return;
    target.current = undefined;
    if (settled === shown.current) return;
    shown.current = settled;
    onIndexChange(settled);
  };

  return (
    <ScrollView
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
