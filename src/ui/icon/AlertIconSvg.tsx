/*
 * Draws a warning sign as a single SVG path that takes its colour from the theme unless the caller
 * sets one. The path is drawn on a 16 by 16 grid and scaled to the requested size, and the icon is
 * hidden from screen readers, so the meaning has to be given in text beside it.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  style?: StyleProp<ViewStyle>;
  width?: number;
  height?: number;
  /**
   * Colours the triangle only. The mark is a hole made by the `evenodd` rule, so it shows whatever
   * lies behind the icon.
   */
  fill?: string;
}

/** A warning triangle with a transparent exclamation mark. */
export function AlertIconSvg({ style, width = 20, height = 20, fill }: Props) {
  const { colors } = useTheme();
  return (
    <Svg width={width} height={height} viewBox="0 0 16 16" style={style} aria-hidden>
      <Path
        fill={fill ?? colors.text1}
        fillRule="evenodd"
        d="M6.7 1.75a1.5 1.5 0 0 1 2.6 0l5.75 10A1.5 1.5 0 0 1 13.75 14H2.25a1.5 1.5 0 0 1-1.3-2.25ZM8 5a.75.75 0 0 0-.75.75v3a.75.75 0 0 0 1.5 0v-3A.75.75 0 0 0 8 5Zm0 5.4a.85.85 0 1 0 0 1.7.85.85 0 0 0 0-1.7Z"
      />
    </Svg>
  );
}
