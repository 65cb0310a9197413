/*
 * Turns the layouts of tabs into an animated place and width for their indicator. Tabs report
 * their boxes through `onTabLayout`; once all have a width, the effect puts the indicator on the
 * current tab without motion, and later changes of `tabIndex` start a delayed glide. The animated
 * values hold a tab index, which interpolation maps to pixels, so a new layout moves the indicator
 * without a new animation.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

/** Starts after the page has moved. */
const WAIT_MS = 250;
const GLIDE_MS = 170;

interface Box {
  x: number;
  width: number;
}

const NOT_MEASURED: Box = { x: 0, width: 0 };

interface Options {
  tabs: readonly unknown[];
  tabIndex: number;
  /** How far the indicator extends beyond the label on each side. */
  indicatorPadding?: number;
  /** The fixed width of each tab, or 0 for tabs as wide as their labels. */
  customTabWidth?: number;
}

/**
 * Animates an indicator between tabs. It animates the index, so the indicator passes all tabs in between and
 * adapts to their widths.
 */
export function useTabIndicatorAnimations({
  tabs,
  tabIndex,
  indicatorPadding = 0,
  customTabWidth = 0,
}: Options) {
  const [position] = useState(() => new Animated.Value(tabIndex));
  const [widthValue] = useState(() => new Animated.Value(tabIndex));
  const [measured, setMeasured] = useState<readonly Box[]>([NOT_MEASURED]);
  const placed = useRef(false);
  const withoutMotion = useReducedMotion();

  const count = tabs.length;
  // Boxes of removed tabs stay in the state until the next layout event, so they are cut off here.
  const boxes = measured.length > count ? measured.slice(0, count) : measured;
  const allMeasured = boxes.length >= count && boxes.every(box => box.width > 0);

  const onTabLayout = (event: LayoutChangeEvent, index: number) => {
    const { x, width } = event.nativeEvent.layout;
    const box = {
      x: index * customTabWidth + x - indicatorPadding,
      width: width + 2 * indicatorPadding,
    };
    // Several tabs can report before the next render, so each update builds on the previous one.
    // If tab 2 comes first, place 1 is filled with `NOT_MEASURED`, whose width of 0 keeps
    // `allMeasured` false.
    setMeasured(old => {
      const next = old.slice(0, Math.max(count, 1));
      while (next.length <= index) next.push(NOT_MEASURED);
      next[index] = width > 0 ? box : NOT_MEASURED;
      return next;
    });
  };

  useEffect(() => {
    if (!placed.current) {
      if (!allMeasured) return;
      placed.current = true;
      position.setValue(tabIndex);
      widthValue.setValue(tabIndex);
      return;
    }
    const timer = setTimeout(
      () => {
        for (const value of [position, widthValue]) {
          Animated.timing(value, {
            toValue: tabIndex,
            duration: withoutMotion ? 0 : GLIDE_MS,
            easing: Easing.inOut(Easing.ease),
            useNativeDriver: false,
          }).start();
        }
      },
      withoutMotion ? 0 : WAIT_MS,
    );
    // A further change during the wait cancels the glide that hasn't started, so the indicator
    // skips that tab.
    return () => clearTimeout(timer);
  }, [allMeasured, tabIndex, withoutMotion, position, widthValue]);

  // `interpolate` needs at least two points, so a single tab gets no indicator.
  const isReady = allMeasured && count >= 2;
  const inputRange = boxes.map((_, index) => index);
  const translateXAnimated = isReady
    ? position.interpolate({ inputRange, outputRange: boxes.map(box => box.x) })
    : undefined;
  const widthAnimated = isReady
    ? widthValue.interpolate({ inputRange, outputRange: boxes.map(box => box.width) })
    : undefined;

  return { translateXAnimated, widthAnimated, isAnimatedReady: isReady, onTabLayout };
}
