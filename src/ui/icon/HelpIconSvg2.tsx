/*
 * Draws a question mark in a circle, in the theme's text colour. The line width is shared with
 * `Icon`, and the ring stays inside the view box: 9.5 + 1.75 / 2 = 10.375 of 12.
 */
import Svg, { Circle, Path } from 'react-native-svg';
import { useTheme } from '@/ui/theme/useTheme';
import { ICON_LINE } from './Icon';

export function HelpIconSvg2({ size = 24 }: { size?: number }) {
  const { text1 } = useTheme().colors;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" opacity={0.9} aria-hidden>
      <Circle cx={12} cy={12} r={9.5} fill="none" stroke={text1} strokeWidth={ICON_LINE} />
      <Path
        d="M9.4 9.3a2.7 2.7 0 0 1 5.2.9c0 1.8-2.6 2.3-2.6 3.7"
        fill="none"
        stroke={text1}
        strokeWidth={ICON_LINE}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Circle cx={12} cy={16.8} r={1.1} fill={text1} />
    </Svg>
  );
}
