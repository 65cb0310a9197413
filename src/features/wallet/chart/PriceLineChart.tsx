import Svg, { Polyline } from 'react-native-svg';
import type { Direction } from '@/features/wallet/totals/changeSummary';
import { useTheme } from '@/ui/theme/useTheme';

const LINE = 1.5;

interface Props {
  /** Oldest first. */
  data: readonly number[];
  width: number;
  height: number;
  direction: Direction;
}

export function PriceLineChart({ data, width, height, direction }: Props) {
  const { colors } = useTheme();
  const lowest = Math.min(...data);
  const range = Math.max(...data) - lowest;
  const points = data.map((value, position) => {
    const x = (position / (data.length - 1)) * width;
    // A constant price is drawn as a line through the middle.
    const y = LINE + (range ? 1 - (value - lowest) / range : 0.5) * (height - 2 * LINE);
    return `${x.toFixed(1)},${y.toFixed(1)}`;
  });
  return (
    <Svg width={width} height={height} aria-hidden>
      <Polyline
        points={points.join(' ')}
        fill="none"
        stroke={{ up: colors.success, down: colors.error, flat: colors.text3 }[direction]}
        strokeWidth={LINE}
        strokeLinejoin="round"
      />
    </Svg>
  );
}

/** A change in percent can only be calculated if the first price isn't zero. */
export const canDrawTrendChart = (series: readonly number[]): boolean =>
  series.length >= 2 && series[0] !== 0;
