import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { isScreenReaderOn } from '@/platform/screenReader';
import { SECOND } from '@/utils/time';

/** If the drawing thread never ends the shield, this does. */
const LONGEST_MS = 3 * SECOND;

interface Props {
  durationMs: number;
  /** Its place: the whole parent by default. */
  style?: StyleProp<ViewStyle>;
}

/**
 * An invisible view that takes the presses on what has just appeared below it: the second press of a double press was meant
 * for what was there before. Keys and screen readers pass it. It works once, so new content needs a new one, with another
 * `key`.
 *
 * The drawing thread counts its time, from the first frame in which the content can be seen. On a slow phone, JavaScript
 * would be done with a timer before that, or long after it.
 */
export function PressShield({ durationMs, style = StyleSheet.absoluteFill }: Props) {
  const progress = useSharedValue(0);
  // iPhones press for VoiceOver by touching the screen.
  const [isNeeded, setIsNeeded] = useState(() => !isScreenReaderOn());
  useEffect(() => {
    // Reduced motion would end it at once.
    const reduceMotion = ReduceMotion.Never;
    progress.value = withSequence(
      reduceMotion,
      // Until the next frame, which a slow phone may take long to draw.
      withTiming(0, { duration: 1, reduceMotion }),
      withTiming(1, { duration: durationMs, reduceMotion }),
    );
    const timer = setTimeout(() => setIsNeeded(false), durationMs + LONGEST_MS);
    return () => clearTimeout(timer);
  }, [progress, durationMs]);
  const reach = useAnimatedStyle(
    () => ({ pointerEvents: progress.value < 1 ? ('auto' as const) : ('none' as const) }),
    [progress],
  );
  if (!isNeeded) return null;
  return <Animated.View style={[styles.paint, style, reach]} aria-hidden testID="press_shield" />;
}

const styles = StyleSheet.create({
  // On Android, gestures reach what is below a view without any colour. Nobody can see this one.
  paint: { backgroundColor: '#00000001' },
});
