/*
 * Shows wallet announcements as horizontal pages, each as wide as the window. Scroll events
 * determine the current page, which in turn decides which page is uncovered and which dot is
 * highlighted. Presses and closing are handed to the parent by name, and the parent then supplies
 * a shorter list.
 */
import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { CoverableView } from '@/ui/overlay/CoverableView';
import { pagePlace } from '@/ui/tabs/pagePlace';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import type { UiWalletBanner } from './uiWalletBanner';
import { WalletBannerView } from './WalletBannerView';

interface Props {
  /**
   * Names serve as React keys for pages and dots, so they have to be unique within the list.
   */
  uiBanner: readonly UiWalletBanner[];
  onPressBanner: (name: string) => void;
  onPressClose: (name: string) => void;
}

/** Announcements, one per page. Empty if there are none. */
export function WalletBannerListView({ uiBanner, onPressBanner, onPressClose }: Props) {
  const styles = useStyles();
  // Serves both as the width of a page and as the divisor for the scroll offset, so the two can't
  // drift apart.
  const { width } = useWindowDimensions();
  // Follows the nearest page during a scroll: at a width of 390, an offset of 600 gives
  // round(1.54) = 2, which then goes through pagePlace with the page count.
  const [scrolledTo, setScrolledTo] = useState(0);
  // The last page may have been closed.
  const page = Math.min(scrolledTo, uiBanner.length - 1);
  // Comes after the hooks, which must run in the same order on each render. For an empty list the
  // page above is -1, and this return keeps it from being used.
  if (!uiBanner.length) return null;
  return (
    // Below the coins, a swipe changes the tab. Here it turns the pages.
    <GestureDetector gesture={Gesture.Native()}>
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) =>
          setScrolledTo(pagePlace(Math.round(nativeEvent.contentOffset.x / width), uiBanner.length))
        }
      >
        {uiBanner.map((item, index) => (
          // Only the visible page is accessible to keyboards and screen readers.
          <CoverableView key={item.name} covered={index !== page} style={[styles.page, { width }]}>
            <WalletBannerView
              item={item}
              onPressBanner={onPressBanner}
              onPressClose={onPressClose}
              paginationComponent={
                uiBanner.length > 1 && (
                  <View style={styles.dots} aria-hidden>
                    {uiBanner.map(({ name }, index) => (
                      <View key={name} style={[styles.dot, index === page && styles.activeDot]} />
                    ))}
                  </View>
                )
              }
            />
          </CoverableView>
        ))}
      </ScrollView>
    </GestureDetector>
  );
}

/**
 * The active dot is wider than the others, 12 instead of 4. As one dot is active at a time, the
 * row keeps its total width when the page changes.
 */
const useStyles = makeStyles(({ colors }) => ({
  page: { paddingHorizontal: edge.card, paddingVertical: space.m },
  dots: { flexDirection: 'row', gap: space.xxs, marginTop: space.xs },
  dot: { width: 4, height: 4, borderRadius: corner.round, backgroundColor: colors.surface4 },
  activeDot: { width: 12, backgroundColor: colors.text3 },
}));
