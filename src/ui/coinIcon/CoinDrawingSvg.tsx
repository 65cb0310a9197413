import Svg, { Circle, Path } from 'react-native-svg';
import type { CoinDrawing } from './coinDrawings.table';

export function CoinDrawingSvg({ drawing, size }: { drawing: CoinDrawing; size: number }) {
  const { disc, sign, ink = '#ffffff', width = 1.75 } = drawing;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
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
