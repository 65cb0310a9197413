/*
 * Lays out tabs in a horizontal scroll view and marks the selected one with a bar. Each `TabItem`
 * reports its layout once measured. `Tabs` stores the place, which `showTab` needs to bring the
 * selected tab into view, and passes the event on to `useTabIndicatorAnimations`, which supplies
 * the position and width of the animated bar. Until that bar is ready, the selected item draws a
 * fixed one. The parent owns the selection: a press only reports the tab's key.
 */
import { type ComponentType, type RefObject, useEffect, useRef } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native';
import type { DrawingProps } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { AppStyles, useAppStyles } from '@/ui/theme/appStyles';
import { leftToRight } from '@/ui/theme/leftToRight';
import { face } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { showTab } from './showTab';
import { TabLayout } from './TabLayout';
import { useTabIndicatorAnimations } from './useTabIndicatorAnimations';

export interface Tab {
  /**
   * Must be unique among the tabs: it is the React key, and the only thing `onTabChanged` reports.
   */
  key: string;
  /** The translated label. */
  name: string;
  IconComponent?: ComponentType<DrawingProps>;
  /** Shows a dot for something new. */
  isBadgeVisible?: boolean;
}

export interface TabStyle {
  indicatorPadding?: number;
  /**
   * Gives the tabs one fixed width. With 0 or undefined, each is as wide as its content.
   */
  customTabWidth?: number;
  /**
   * If undefined, the bar has the theme's primary colour.
   */
  indicatorColor?: string;
}

interface TabsProps {
  tabTextStyle?: StyleProp<TextStyle>;
  tabs: readonly Tab[];
  currentIndex: number;
  tabStyle?: TabStyle;
  onTabChanged: (key: string) => void;
}

/** A row of labels with an animated bar below the selected one. */
export function Tabs({ tabTextStyle, tabs, currentIndex, tabStyle = {}, onTabChanged }: TabsProps) {
  const { colors } = useTheme();
  const { indicatorPadding = 0, customTabWidth = 0, indicatorColor } = tabStyle;
  const { translateXAnimated, widthAnimated, isAnimatedReady, onTabLayout } = useTabIndicatorAnimations({
    tabs,
    tabIndex: currentIndex,
    indicatorPadding,
    customTabWidth,
  });
  const row = useRef<ScrollView>(null);
  const selected = useRef<View>(null);
  // The start of each tab within the row, by index, filled as the layouts arrive. It is a ref
  // because a new place doesn't need a new render.
  const places = useRef<number[]>([]);
  // The ref keeps the function of the first render, so the effect below runs only when the index
  // changes. This works because the function reads nothing but refs. If it used props, it would
  // keep seeing their first values.
  const show = useRef((index: number) => {
    const x = places.current[index];
    // Undefined means not measured yet. A plain truth check would also skip the first tab, whose
    // place can be 0.
    if (x !== undefined) showTab(row.current, selected.current, x);
  }).current;
  // Covers a selection that changes after the layout. If the tab has no place yet, this does
  // nothing, and `onTabLayout` makes up for it.
  useEffect(() => show(currentIndex), [show, currentIndex]);
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={{ backgroundColor: colors.background }}
      role="tablist"
    >
      <View style={styles.row}>
        {tabs.map((tab, index) => (
          <TabItem
            key={tab.key}
            item={tab}
            textStyle={tabTextStyle}
            isSelected={index === currentIndex}
            animatedBoolean={isAnimatedReady}
            customTabWidth={customTabWidth}
            indicatorColor={indicatorColor}
            tabRef={index === currentIndex ? selected : undefined}
            onTabLayout={event => {
              // With a fixed width, `x` is relative to the tab's own `TabLayout` box, so the boxes
              // before it are added: at a width of 100 and an `x` of 15, the tab at index 2 is at
              // 215. Without one, the first term is 0 and `x` is already relative to the row.
              places.current[index] = index * customTabWidth + event.nativeEvent.layout.x;
              // The place has to be stored first, since `show` reads it.
              if (index === currentIndex) show(index);
              onTabLayout(event, index);
            }}
            onTabPressed={() => onTabChanged(tab.key)}
          />
        ))}
        <AnimatedTabIndicator
          translateXAnimated={translateXAnimated}
          widthAnimated={widthAnimated}
          isAnimatedReady={isAnimatedReady}
          indicatorColor={indicatorColor}
        />
      </View>
    </ScrollView>
  );
}

/** The width of the smallest phones. */
const NARROW = 360;

interface TabItemProps {
  textStyle?: StyleProp<TextStyle>;
  item: Tab;
  isSelected?: boolean;
  /** Whether the animated bar is visible. Until then, the selected label has a fixed one. */
  animatedBoolean: boolean;
  customTabWidth?: number;
  indicatorColor?: string;
  /**
   * Only the selected tab gets it. React moves the ref before effects run, so `show` already finds
   * the newly selected view.
   */
  tabRef?: RefObject<View | null>;
  onTabLayout: (event: LayoutChangeEvent) => void;
  onTabPressed: () => void;
}

export function TabItem({
  textStyle,
  item,
  isSelected = false,
  animatedBoolean,
  customTabWidth = 0,
  indicatorColor,
  tabRef,
  onTabLayout,
  onTabPressed,
}: TabItemProps) {
  const { colors } = useTheme();
  const { badge } = useAppStyles();
  // Decides the margin after a tab: 16 below a width of 360, else 24. With `customTabWidth` there
  // is none, as it would push the label away from the centre of its box.
  const { width } = useWindowDimensions();
  const barColor = useBarColor(indicatorColor);
  const { name, IconComponent, isBadgeVisible } = item;
  const color = isSelected ? 'text1' : 'text4';
  return (
    <TabLayout width={customTabWidth}>
      <Pressable
        ref={tabRef}
        role="tab"
        aria-selected={isSelected}
        hitSlop={AppStyles.hitSlop}
        onLayout={onTabLayout}
        onPress={onTabPressed}
        style={[styles.tab, { marginEnd: customTabWidth ? 0 : width < NARROW ? 16 : 24 }]}
      >
        {isBadgeVisible && <View style={[badge, styles.badge]} />}
        <View style={styles.label}>
          {IconComponent && (
            <IconComponent width={24} height={24} fill={colors[color]} stroke={colors[color]} />
          )}
          <Text color={color} style={[styles.name, textStyle]}>
            {name}
          </Text>
        </View>
        {isSelected && !animatedBoolean && <View style={[styles.bar, styles.still, barColor]} />}
      </Pressable>
    </TabLayout>
  );
}

interface IndicatorProps {
  translateXAnimated?: Animated.AnimatedInterpolation<number>;
  widthAnimated?: Animated.AnimatedInterpolation<number>;
  isAnimatedReady: boolean;
  indicatorColor?: string;
}

/**
 * Draws the bar in a rail across the whole row instead of inside a tab, so that it can glide from
 * one tab to another.
 */
export function AnimatedTabIndicator({
  translateXAnimated,
  widthAnimated,
  isAnimatedReady,
  indicatorColor,
}: IndicatorProps) {
  const color = useBarColor(indicatorColor);
  // The same flag removes the fixed bar in `TabItem`, so the two bars don't show together.
  if (!isAnimatedReady || !translateXAnimated) return null;
  return (
    <View style={styles.rail}>
      <Animated.View
        style={[
          styles.bar,
          styles.gliding,
          color,
          { width: widthAnimated, transform: [{ translateX: translateXAnimated }] },
        ]}
      />
    </View>
  );
}

/**
 * Colours the border as well, because the `bar` style has one, which would otherwise stand out
 * from the filling.
 */
function useBarColor(indicatorColor: string | undefined) {
  const { colors } = useTheme();
  const color = indicatorColor ?? colors.primary;
  return { backgroundColor: color, borderColor: color };
}

/**
 * `still` and `gliding` both build on `bar` and sit at the bottom, so height and shape stay the
 * same when the animated bar takes over.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tab: { height: 44, justifyContent: 'center' },
  label: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { ...face.semibold, fontSize: 16 },
  badge: { top: 8, end: -8 },
  bar: { height: 4, borderRadius: 2, borderWidth: 1 },
  still: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  rail: { position: 'absolute', bottom: 0, left: 0, right: 0, ...leftToRight },
  gliding: { position: 'absolute', bottom: 0, left: 0 },
});
