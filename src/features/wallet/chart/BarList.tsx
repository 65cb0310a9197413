import { memo, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { useTheme } from '@/ui/theme/useTheme';
import { BAR_WIDTH, barHeight, barLeft } from './barLayout';

interface Props {
  data: readonly number[];
  activeIndexShared: SharedValue<number | undefined>;
  chartHeight: number;
  chartWidth: number;
  barMargin: number;
}

/**
 * The bars, starting at the right edge: time runs to the right in every language. All bars are one drawing.
 * Only the highlighted one, under the finger or the latest, is a separate view that moves.
 */
export const BarList = memo(function BarList({
  data,
  activeIndexShared,
  chartHeight,
  chartWidth,
  barMargin,
}: Props) {
  const { colors } = useTheme();
  const bars = useMemo(() => {
    const lowest = Math.min(...data);
    const highest = Math.max(...data);
    return data.map((value, index) => ({
      // Rounded, because some bars would look wider than others between two pixels.
      left: Math.round(barLeft(index, data.length, barMargin, chartWidth)),
      height: barHeight(value, lowest, highest, chartHeight),
    }));
  }, [data, barMargin, chartWidth, chartHeight]);
  const end = BAR_WIDTH / 2;
  const lines = bars.map(
    ({ left, height }) => `M${left + end} ${chartHeight - end}V${chartHeight - height + end}`,
  );
  // Without `left` or `right`, the view starts at the right in right-to-left languages.
  const start = isLaidOutRightToLeft() ? chartWidth - BAR_WIDTH : 0;
  const marked = useAnimatedStyle(() => {
    const { left, height } = bars[activeIndexShared.value ?? bars.length - 1] ?? { left: 0, height: 0 };
    return { height, transform: [{ translateX: left - start }] };
  }, [activeIndexShared, bars, start]);
  return (
    <>
      <Svg width={chartWidth} height={chartHeight} aria-hidden>
        <Path
          d={lines.join('')}
          stroke={colors.text4}
          strokeWidth={BAR_WIDTH}
          strokeLinecap="round"
          opacity={0.7}
        />
      </Svg>
      <Animated.View style={[styles.marked, { backgroundColor: colors.primary }, marked]} />
    </>
  );
});

const styles = StyleSheet.create({
  marked: { position: 'absolute', bottom: 0, width: BAR_WIDTH, borderRadius: BAR_WIDTH / 2 },
});
