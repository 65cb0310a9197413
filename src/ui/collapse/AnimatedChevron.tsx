/*
 * Draws a chevron that makes half a turn whenever `isExpanded` changes.
 */
import Animated, { Easing, ReduceMotion, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { Icon } from '@/ui/icon/Icon';
import { motion } from '@/ui/theme/scale';
import type { SolidColorRole } from '@/ui/theme/useColors';

/**
 * `ReduceMotion.System` drops the animation if the user has asked the phone for less motion.
 */
const TURN = { duration: 300, easing: Easing.bezier(...motion.curve), reduceMotion: ReduceMotion.System };

interface Props {
  isExpanded: boolean;
  size?: number;
  stroke?: SolidColorRole;
}

/** Points down if the content is collapsed, and up if it is expanded. */
export function AnimatedChevron({ isExpanded, size = 16, stroke = 'text2' }: Props) {
  // The negative angle turns the chevron anticlockwise to open, and the way back to 0 is
  // clockwise.
  const style = useAnimatedStyle(
    () => ({ transform: [{ rotate: withTiming(isExpanded ? '-180deg' : '0deg', TURN) }] }),
    [isExpanded],
  );
  return (
    <Animated.View style={style}>
      <Icon name="chevron-down" size={size} color={stroke} />
    </Animated.View>
  );
}
