/*
 * Turns conditions into animated styles. Each hook keeps one shared value, starts its animation in
 * an effect when the condition or a setting changes, and reads the value in useAnimatedStyle, so
 * frames are drawn without rendering the component again. The fade and the movement do nothing
 * when their condition turns false, while the pulse gives way to a steady opacity.
 */
import { useEffect, useState } from 'react';
import {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const easing = Easing.inOut(Easing.ease);
const PULSE_MS = 1000;
/**
 * Critical damping would be 2 * sqrt(25 * 1.2), about 11, so with 15 the movement settles without
 * swinging past its goal.
 */
const SPRING = { damping: 15, stiffness: 25, mass: 1.2 };

interface Fade {
  fadeAnimation?: boolean;
  duration?: number;
  isFadeIn?: boolean;
}

/** Fades in or out when `fadeAnimation` becomes true. */
export function useFadeAnimatedStyle({ fadeAnimation = true, duration = 1000, isFadeIn = true }: Fade = {}) {
  const opacity = useSharedValue(isFadeIn ? 0 : 1);
  const [isFinished, setIsFinished] = useState(false);
  useEffect(() => {
    if (!fadeAnimation) return;
    opacity.value = withTiming(isFadeIn ? 1 : 0, { duration, easing }, finished => {
      'worklet';
      // The callback runs on the UI thread, while a state setter belongs to the React Native one.
      // An interrupted animation reports false and doesn't count as finished.
      if (finished) scheduleOnRN(setIsFinished, true);
    });
  }, [fadeAnimation, duration, isFadeIn, opacity]);
  const fadeAnimatedStyle = useAnimatedStyle(() => ({ opacity: opacity.value }), [opacity]);
  return { isFinished, fadeAnimatedStyle };
}

/** Moves vertically when `transformYAnimation` becomes true, and stays there. */
export function useTransformYAnimatedStyle({
  toYValue,
  transformYAnimation = true,
}: {
  toYValue: number;
  transformYAnimation?: boolean;
}) {
  const offset = useSharedValue(0);
  useEffect(() => {
    if (transformYAnimation) offset.value = withSpring(toYValue, SPRING);
  }, [transformYAnimation, toYValue, offset]);
  return useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }), [offset]);
}

interface Flashing {
  flashingAnimation?: boolean;
  opacityMin: number;
  opacityMax: number;
  interval: number;
}

/** Pulses while `flashingAnimation` is true. */
export function useFlashingAnimatedStyle({
  flashingAnimation = true,
  opacityMin,
  opacityMax,
  interval,
}: Flashing) {
  const opacity = useSharedValue(opacityMin);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another interval restarts the animation
  useEffect(() => {
    const to = (value: number) => withTiming(value, { duration: PULSE_MS, easing });
    // One pulse takes 2 * 1000 ms, and -1 repeats it endlessly. Assigning the plain opacityMax
    // cancels the repetition.
    opacity.value = flashingAnimation
      ? withRepeat(withSequence(to(opacityMax), to(opacityMin)), -1)
      : opacityMax;
  }, [flashingAnimation, interval, opacityMin, opacityMax, opacity]);
  return useAnimatedStyle(() => ({ opacity: opacity.value }), [opacity]);
}
