import { Gesture } from 'react-native-gesture-handler';
import type { SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { barIndexAt } from './barLayout';

interface Options {
  data: readonly number[];
  /** The newest values, as many as fit. */
  visibleData: readonly number[];
  barMargin: number;
  chartWidthShared: SharedValue<number>;
  /** The index among the visible bars. */
  activeIndexShared: SharedValue<number | undefined>;
  /** Called with the index in `data`, and with undefined when the finger is lifted. */
  onActiveIndexChange: (index: number | undefined) => void;
}

/** Moving a finger sideways selects the bar under it. Moving it up or down scrolls the page. */
export function useBarChartGesture({
  data,
  visibleData,
  barMargin,
  chartWidthShared,
  activeIndexShared,
  onActiveIndexChange,
}: Options) {
  const count = visibleData.length;
  const leftOut = data.length - count;
  const select = (x: number) => {
    'worklet';
    if (!count) return;
    const index = barIndexAt(x, count, barMargin, chartWidthShared.value);
    if (index === activeIndexShared.value) return;
    activeIndexShared.value = index;
    scheduleOnRN(onActiveIndexChange, index + leftOut);
  };
  return Gesture.Pan()
    .activeOffsetX([-6, 6])
    .failOffsetY([-12, 12])
    .onStart(event => select(event.x))
    .onUpdate(event => select(event.x))
    .onFinalize(() => {
      if (activeIndexShared.value === undefined) return;
      activeIndexShared.value = undefined;
      scheduleOnRN(onActiveIndexChange, undefined);
    });
}
