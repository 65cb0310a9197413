import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { useTheme } from '@/ui/theme/useTheme';
import { BAR_BORDER_RADIUS, BAR_WIDTH, barHeight, barLeft } from './barLayout';

interface Props {
  data: readonly number[];
  activeIndexShared: SharedValue<number | undefined>;
  chartHeight: number;
  chartWidth: number;
  barMargin: number;
}

/** The bars, from the right end of the chart on: time runs to the right in every language. */
export const BarList = memo(function BarList({ data, chartWidth, barMargin, ...shared }: Props) {
  const minValue = Math.min(...data);
  const maxValue = Math.max(...data);
  return (
    <View style={styles.bars}>
      {data.map((value, index) => (
        <Bar
          // Keyed by position, since the values shift with time.
          // biome-ignore lint/suspicious/noArrayIndexKey: see above
          key={index}
          {...shared}
          // Between two points, some bars would be drawn wider than others.
          left={Math.round(barLeft(index, data.length, barMargin, chartWidth))}
          chartWidth={chartWidth}
          value={value}
          minValue={minValue}
          maxValue={maxValue}
          index={index}
          isLatest={index === data.length - 1}
        />
      ))}
    </View>
  );
});

interface BarProps extends Omit<Props, 'data' | 'barMargin'> {
  left: number;
  value: number;
  minValue: number;
  maxValue: number;
  index: number;
  /** Marked while no other is chosen. */
  isLatest: boolean;
}

const Bar = memo(function Bar(props: BarProps) {
  const { value, minValue, maxValue, index, isLatest, chartHeight, chartWidth, activeIndexShared, left } =
    props;
  const { colors } = useTheme();
  const { primary, text4 } = colors;
  const color = useAnimatedStyle(() => {
    const active = activeIndexShared.value;
    const isMarked = active === undefined ? isLatest : active === index;
    return { backgroundColor: isMarked ? primary : text4, opacity: isMarked ? 1 : 0.7 };
  }, [activeIndexShared, index, isLatest, primary, text4]);
  const height = barHeight(value, minValue, maxValue, chartHeight);
  const start = isLaidOutRightToLeft() ? chartWidth - left - BAR_WIDTH : left;
  return <Animated.View style={[styles.bar, { height, start }, color]} />;
});

const styles = StyleSheet.create({
  bars: { height: '100%' },
  bar: { position: 'absolute', bottom: 0, width: BAR_WIDTH, borderRadius: BAR_BORDER_RADIUS },
});
