/*
 * Draws a round badge in the surface colour and the four parts of the mark on top. The circle must
 * come first, or it would cover them. It shows through the gaps of one unit, 1.25 points at size
 * 30.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useTheme } from '@/ui/theme/useTheme';

/** A shield in four parts. */
const MARK = [
  'M11.5 5.2v6.1H6.6V7.9a.9.9 0 0 1 .6-.85Z',
  'M12.5 5.2v6.1h4.9V7.9a.9.9 0 0 0-.6-.85Z',
  'M11.5 12.3v6.4c-2.7-1.2-4.5-3.4-4.85-6.4Z',
  'M12.5 12.3v6.4c2.7-1.2 4.5-3.4 4.85-6.4Z',
];

/** The company's logo on its badge. */
export function MarovelIconSvg({ style, size = 30 }: { style?: StyleProp<ViewStyle>; size?: number }) {
  const { colors } = useTheme();
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" style={style} aria-hidden>
      <Circle cx={12} cy={12} r={12} fill={colors.surface} />
      {MARK.map(part => (
        <Path key={part} d={part} fill={colors.primary} />
      ))}
    </Svg>
  );
}
