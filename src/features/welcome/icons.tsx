/*
 * Draws the two line icons of the welcome page's buttons, a card and a phone, as outlines in the
 * theme's text colour unless the caller gives another. Both are hidden from screen readers, so the
 * text beside them has to carry the meaning.
 */
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { ICON_LINE } from '@/ui/icon/Icon';
import { useTheme } from '@/ui/theme/useTheme';

interface IconProps {
  style?: StyleProp<ViewStyle>;
  /**
   * Scales the whole 24-unit drawing, lines included: at 48, they are twice as thick.
   */
  size?: number;
  /**
   * Colours the lines, despite its name. The shapes themselves stay empty.
   */
  fill?: ColorValue;
}

export function HardwareIconSvg({ style, size = 24, fill }: IconProps) {
  const { colors } = useTheme();
  const stroke = fill ?? colors.text1;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" style={style} aria-hidden>
      <Rect
        x={2.5}
        y={5}
        width={19}
        height={14}
        rx={2.5}
        fill="none"
        stroke={stroke}
        strokeWidth={ICON_LINE}
      />
      <Path d="M2.5 9.5h19M6 15h4" stroke={stroke} strokeWidth={ICON_LINE} strokeLinecap="round" />
    </Svg>
  );
}

export function SoftwareIconSvg({ style, size = 24, fill }: IconProps) {
  const { colors } = useTheme();
  const stroke = fill ?? colors.text1;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" style={style} aria-hidden>
      <Rect
        x={6.5}
        y={2.5}
        width={11}
        height={19}
        rx={2.5}
        fill="none"
        stroke={stroke}
        strokeWidth={ICON_LINE}
      />
      <Path d="M11 18.5h2" stroke={stroke} strokeWidth={ICON_LINE} strokeLinecap="round" />
    </Svg>
  );
}
