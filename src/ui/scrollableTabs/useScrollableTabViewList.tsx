import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useAnimatedScrollHandler } from 'react-native-reanimated';
import { RefreshControl } from '@/ui/refresh/RefreshControl';
import { useScrollableTabView } from './context';
import { type ListHandle, useCrossTabSync, useHeaderDragSync } from './scrollSync';

/**
 * Binds the list of one page to the view around it. The list is an `Animated.ScrollView` or an `Animated.FlatList`
 * that takes `list` as its ref and the returned props:
 *
 *   const list = useAnimatedRef<Animated.ScrollView>();
 *   <Animated.ScrollView ref={list} {...useScrollableTabViewList(0, list)}>
 */
export function useScrollableTabViewList(pageIndex: number, list: ListHandle) {
  const { scroll, headerHeight, tabBarHeight, refreshing, onRefresh } = useScrollableTabView();
  const [listHeight, setListHeight] = useState(0);
  useHeaderDragSync(scroll, pageIndex, list);
  useCrossTabSync(scroll, pageIndex, list);

  const { scrollOffsetMapSV, scrollableOffsetMapSV } = scroll;
  const onScroll = useAnimatedScrollHandler(
    event => {
      const offsets = scrollOffsetMapSV.value;
      if (offsets[pageIndex] !== event.contentOffset.y) {
        scrollOffsetMapSV.value = { ...offsets, [pageIndex]: event.contentOffset.y };
      }
    },
    [scrollOffsetMapSV, pageIndex],
  );

  return {
    onScroll,
    scrollEventThrottle: 16,
    showsVerticalScrollIndicator: false,
    onLayout: (event: LayoutChangeEvent) => setListHeight(event.nativeEvent.layout.height),
    onContentSizeChange(_width: number, height: number) {
      const extent = Math.max(0, height - listHeight);
      scrollableOffsetMapSV.value = { ...scrollableOffsetMapSV.value, [pageIndex]: extent };
    },
    contentContainerStyle: {
      paddingTop: headerHeight + tabBarHeight,
      // Even an empty page can scroll the header away, so that it never springs back when the page changes.
      minHeight: listHeight + headerHeight,
    },
    refreshControl: onRefresh && (
      <RefreshControl
        refreshing={refreshing}
        onRefresh={onRefresh}
        progressViewOffset={headerHeight + tabBarHeight}
      />
    ),
  };
}
