/*
 * Opens and closes a frame around content whose height isn't known in advance. The content reports
 * its height through `onLayout`, the state keeps it, and the animated style moves the frame
 * between 0 and that value.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, ReduceMotion, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { CoverableView } from '@/ui/overlay/CoverableView';
import { motion } from '@/ui/theme/scale';

interface Props {
  isVisible: boolean;
  durationMs?: number;
  children: ReactNode;
}

/** Animates between zero and the height of its content, which is measured while collapsed. */
export function CollapsibleView({ isVisible, durationMs = 400, children }: Props) {
  // Until the first layout this is 0, so content that is visible from the start also opens with an
  // animation.
  const [contentHeight, setContentHeight] = useState(0);
  const timing = {
    duration: durationMs,
    easing: Easing.bezier(...motion.curve),
    reduceMotion: ReduceMotion.System,
  };
  const style = useAnimatedStyle(
    () => ({ height: withTiming(isVisible ? contentHeight : 0, timing) }),
    [isVisible, contentHeight],
  );
  return (
    <Animated.View style={[styles.frame, style]} pointerEvents="box-none">
      <View
        collapsable={false}
        style={styles.content}
        pointerEvents={isVisible ? 'auto' : 'none'}
        onLayout={event => {
          const { height } = event.nativeEvent.layout;
          // A layout of 0 is ignored: after 120 and then 0, the frame still opens to 120.
          if (height > 0) setContentHeight(height);
        }}
      >
        <CoverableView covered={!isVisible}>{children}</CoverableView>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { height: 0, overflow: 'hidden' },
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
});
