/*
 * Draws a horizontal bar that glides to each new percentage.
 */
import { useEffect } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { corner } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  style?: StyleProp<ViewStyle>;
  /** In percent. */
  progress: number;
}

export function ProgressBar({ style, progress }: Props) {
  const styles = useStyles();
  // Clamped so that the fill and the value for screen readers agree and stay in range: 104 becomes
  // 100, and -3 becomes 0.
  const percent = Math.max(0, Math.min(100, progress));
  const width = useSharedValue(percent);
  // The shared value starts at the first percentage, so nothing moves on mount. Later changes
  // animate for half a second from wherever the fill then stands.
  useEffect(() => {
    width.value = withTiming(percent, { duration: 500, easing: Easing.out(Easing.ease) });
  }, [percent, width]);
  const fill = useAnimatedStyle(() => ({ width: `${width.value}%` }), [width]);
  return (
    <View style={[styles.track, style]} role="progressbar" aria-valuenow={percent}>
      <Animated.View style={[styles.fill, fill]} />
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  track: { height: 6, borderRadius: corner.round, overflow: 'hidden', backgroundColor: colors.surface3 },
  fill: { height: '100%', borderRadius: corner.round, backgroundColor: colors.highlight },
}));
