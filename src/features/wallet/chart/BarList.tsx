import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { useTheme } from '@/ui/theme/useTheme';
import { BAR_BORDER_RADIUS, BAR_WIDTH, barHeight } from './barLayout';

interface Props {
  data: readonly number[];
  activeIndexShared: SharedValue<number | undefined>;
  chartHeight: number;
  barMargin: number;
}

/** The bars, from the right end of the chart on: time runs to the right in every language. */
export const BarList = memo(function BarList({ data, ...shared }: Props) {
  const minValue = Math.min(...data);
  const maxValue = Math.max(...data);
  return (
    <View style={[styles.bars, isLaidOutRightToLeft() ? styles.turned : styles.leftToRight]}>
      {data.map((value, index) => (
        <Bar
          // A bar is its place: what it stands for moves on with time.
          // biome-ignore lint/suspicious/noArrayIndexKey: see above
          key={index}
          {...shared}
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

interface BarProps extends Omit<Props, 'data'> {
  value: number;
  minValue: number;
  maxValue: number;
  index: number;
  /** Marked while no other is chosen. */
  isLatest: boolean;
}

const Bar = memo(function Bar(props: BarProps) {
  const { value, minValue, maxValue, index, isLatest, chartHeight, activeIndexShared, barMargin } = props;
  const { colors } = useTheme();
  const { primary, text4 } = colors;
  const color = useAnimatedStyle(() => {
    const active = activeIndexShared.value;
    const isMarked = active === undefined ? isLatest : active === index;
    return { backgroundColor: isMarked ? primary : text4, opacity: isMarked ? 1 : 0.7 };
  }, [activeIndexShared, index, isLatest, primary, text4]);
  const height = barHeight(value, minValue, maxValue, chartHeight);
  return <Animated.View style={[styles.bar, { height, marginHorizontal: barMargin }, color]} />;
});

const styles = StyleSheet.create({
  bars: { alignItems: 'flex-end', height: '100%' },
  leftToRight: { flexDirection: 'row', justifyContent: 'flex-end' },
  turned: { flexDirection: 'row-reverse', justifyContent: 'flex-start' },
  bar: { width: BAR_WIDTH, borderRadius: BAR_BORDER_RADIUS },
});
