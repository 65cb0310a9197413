/*
 * Draws a table entry as a filled circle with a stroked symbol on it, both in a 24 by 24 view box
 * that scales to the given size.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import type { CoinDrawing } from './coinDrawings.table';

interface Props {
  drawing: CoinDrawing;
  size: number;
  style?: StyleProp<ViewStyle>;
}

export function CoinDrawingSvg({ drawing, size, style }: Props) {
  // The line width scales too: 1.75 units are 3.5 at size 48.
  const { disc, sign, ink = '#ffffff', width = 1.75 } = drawing;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" style={style} aria-hidden>
      <Circle cx={12} cy={12} r={12} fill={disc} />
      <Path
        d={sign}
        fill="none"
        stroke={ink}
        strokeWidth={width}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
