/*
 * Draws a large shield with a tick on it. `fill` replaces only the shield's colour: the tick stays
 * `onPrimary`, so a custom fill has to contrast with that. At the default size, a unit is 0.75
 * points.
 */
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  style?: StyleProp<ViewStyle>;
  size?: number;
  fill?: ColorValue;
}

export function SheildIconSvg({ style, size = 120, fill }: Props) {
  const { colors } = useTheme();
  return (
    <Svg width={size} height={size} viewBox="0 0 160 160" style={style} aria-hidden>
      <Path d="M80 14 138 36v42c0 34-23 56-58 70-35-14-58-36-58-70V36z" fill={fill ?? colors.primary} />
      <Path
        d="M54 82l18 18 34-36"
        fill="none"
        stroke={colors.onPrimary}
        strokeWidth={13}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
