/*
 * Draws the trend bars with their scale and connects them to touch. The measured width decides how
 * many of the newest values fit and how far apart they stand; the drawing and the gesture get the
 * same values and margin, so a touch is matched to the bars on the screen. The gesture and the
 * bars also share the active index, outside React state.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { useTheme } from '@/ui/theme/useTheme';
import { BarList } from './BarList';
import { barMarginFor, visibleValues } from './barLayout';
import { ChartScale } from './ChartScale';
import { useBarChartGesture } from './useBarChartGesture';

/** The chart's height relative to the window, from a design that is 896 points high. */
const HEIGHT_RATIO = 82 / 896;

interface Props {
  data: readonly number[];
  onActiveIndexChange: (index: number | undefined) => void;
}

export function AssetBarChart({ data, onActiveIndexChange }: Props) {
  const { colors } = useTheme();
  // In a window 896 points high the chart gets 82 points, in one 800 high about 73.
  const chartHeight = useWindowDimensions().height * HEIGHT_RATIO;
  const [width, setWidth] = useState(0);
  // The width is kept twice: as state, which renders the bars again, and as a shared value, which
  // the gesture can read without a render. Both have to be set together in `onLayout`.
  const chartWidthShared = useSharedValue(0);
  const activeIndexShared = useSharedValue<number | undefined>(undefined);
  // At the smallest margin a bar takes 4.5 points, so a width of 200 leaves room for the last 44
  // values.
  const visibleData = useMemo(() => visibleValues(data, width), [data, width]);
  const barMargin = barMarginFor(visibleData.length, width);
  const gesture = useBarChartGesture({
    data,
    visibleData,
    barMargin,
    chartWidthShared,
    activeIndexShared,
    onActiveIndexChange,
  });
  return (
    <View style={styles.row}>
      <GestureDetector gesture={gesture}>
        <View
          testID="wallet_trend_chart"
          style={[styles.chart, { height: chartHeight, backgroundColor: colors.background }]}
          onLayout={event => {
            const measured = event.nativeEvent.layout.width;
            chartWidthShared.value = measured;
            setWidth(measured);
          }}
        >
          {width > 0 && (
            <BarList
              data={visibleData}
              activeIndexShared={activeIndexShared}
              chartHeight={chartHeight}
              chartWidth={width}
              barMargin={barMargin}
            />
          )}
        </View>
      </GestureDetector>
      <ChartScale data={data} visibleData={visibleData} chartHeight={chartHeight} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' }, chart: { flex: 1 } });
