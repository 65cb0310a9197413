/*
 * Draws a pill-shaped row of tabs that keeps no selection of its own: the parent passes
 * `tabIndex`, and a press only reports the tab's key. Each tab hands its layout to
 * `useTabIndicatorAnimations`, which returns the place and width of the moving pill once the tabs
 * are measured. The pill comes before the tabs in the row, so it lies behind their labels.
 */
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { leftToRight } from '@/ui/theme/leftToRight';
import { corner, face } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import type { Tab } from './Tabs';
import { useTabIndicatorAnimations } from './useTabIndicatorAnimations';

interface Props {
  tabs: readonly Pick<Tab, 'key' | 'name'>[];
  tabIndex: number;
  onTabChanged: (key: string) => void;
}

/** A few options in a pill shape, with an animated background for the selected one. */
export function ToggleTabs({ tabs, tabIndex, onTabChanged }: Props) {
  const { colors } = useTheme();
  // Without `customTabWidth`, the hook takes each measured x as it is. That fits because the tabs
  // are direct children of the row and the rail fills the same row, so both count from one left
  // edge.
  const { translateXAnimated, widthAnimated, isAnimatedReady, onTabLayout } = useTabIndicatorAnimations({
    tabs,
    tabIndex,
  });
  return (
    <View style={[styles.track, { backgroundColor: colors.surface }]}>
      <View style={styles.row} role="tablist">
        {isAnimatedReady && translateXAnimated && (
          <View style={styles.rail}>
            <Animated.View
              style={[
                styles.pill,
                { backgroundColor: colors.background },
                { width: widthAnimated, transform: [{ translateX: translateXAnimated }] },
              ]}
            />
          </View>
        )}
        {tabs.map((tab, index) => (
          <Pressable
            key={tab.key}
            role="tab"
            aria-selected={index === tabIndex}
            style={styles.tab}
            onLayout={event => onTabLayout(event, index)}
            onPress={() => onTabChanged(tab.key)}
          >
            <Text color={index === tabIndex ? 'text1' : 'text4'} numberOfLines={2} style={styles.name}>
              {tab.name}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

/**
 * `pill` has no width here, as the animated style sets it. It starts at the rail's left edge, so
 * `translateX` alone decides its place.
 */
const styles = StyleSheet.create({
  track: { alignSelf: 'center', maxWidth: '100%', padding: 4, borderRadius: corner.round },
  row: { flexDirection: 'row' },
  rail: { ...StyleSheet.absoluteFill, ...leftToRight },
  pill: { position: 'absolute', left: 0, top: 0, bottom: 0, borderRadius: corner.round },
  // Long labels share the width and may use two lines.
  tab: { flexShrink: 1, minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  name: { ...face.medium, fontSize: 16, lineHeight: 22, textAlign: 'center' },
});
