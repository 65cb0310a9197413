/*
 * Ties its opacity to the progress of the surrounding overlay, so it needs no animation or timing
 * of its own.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useOverlayProgress } from './OverlayLayer';

/** Fades in and out with the overlay around it. */
export function Fade({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const progress = useOverlayProgress();
  const opacity = useAnimatedStyle(() => ({ opacity: progress.value }), [progress]);
  // With `box-none`, this view takes no touches itself, but its children still do.
  return (
    <Animated.View style={[style, opacity]} pointerEvents="box-none">
      {children}
    </Animated.View>
  );
}
