/*
 * Draws an arrow to the top right in the highlight colour. The height is 1.05 times the width, as
 * in the view box (20 by 21), so the drawing fills it without empty margins.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTheme } from '@/ui/theme/useTheme';

/** Marks links that leave the application. */
export function TopRightArrowSvg({ size = 20, style }: { size?: number; style?: StyleProp<ViewStyle> }) {
  const { colors } = useTheme();
  return (
    <Svg style={style} width={size} height={size * 1.05} viewBox="0 0 20 21" aria-hidden>
      <Path
        d="M6 14.5l8-8M7.5 6.5H14V13"
        fill="none"
        stroke={colors.highlight}
        strokeWidth={1.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
