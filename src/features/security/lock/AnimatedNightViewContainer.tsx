import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { hardWalletTheme } from '@/ui/theme/theme';

/** The x and y position and the size of each star, in a square of 100 by 100. */
const STARS = [
  [8, 6, 0.35],
  [21, 13, 0.22],
  [34, 5, 0.28],
  [47, 17, 0.2],
  [63, 8, 0.36],
  [78, 14, 0.22],
  [91, 5, 0.28],
  [12, 26, 0.2],
  [88, 27, 0.32],
  [70, 31, 0.18],
  [27, 34, 0.18],
  [95, 42, 0.2],
  [5, 45, 0.24],
] as const;

/** The background of the screen lock: a night sky in which stars appear. */
export function AnimatedNightViewContainer() {
  return (
    <Animated.View entering={FadeIn.duration(600)} style={StyleSheet.absoluteFill} pointerEvents="none">
      <LinearGradient colors={hardWalletTheme.colors.gradientBg1Colors} style={StyleSheet.absoluteFill} />
      <Svg width="100%" height="100%" viewBox="0 0 100 100" preserveAspectRatio="xMidYMin slice" aria-hidden>
        {STARS.map(([x, y, radius]) => (
          <Circle key={`${x}-${y}`} cx={x} cy={y} r={radius} fill="#fff" opacity={0.5} />
        ))}
      </Svg>
    </Animated.View>
  );
}
