/** Where the bars of the trend chart stand. The chart, its bars and the finger on them share these rules. */
export const BAR_WIDTH = 2.5;
export const MIN_BAR_MARGIN_HORIZONTAL = 1;
export const MAX_BAR_MARGIN_HORIZONTAL = 13;
/** The height of the lowest bar, as a part of the chart's. */
export const MIN_BAR_HEIGHT_RATIO = 0.2;

/** What one bar takes, with the gaps beside it. */
export function calcBarWidth(margin: number): number {
  'worklet';
  return BAR_WIDTH + 2 * margin;
}

/** The newest values, as many as fit. Before the chart is measured, all of them. */
export function visibleValues(values: readonly number[], chartWidth: number): readonly number[] {
  if (!chartWidth) return values;
  const room = Math.floor(chartWidth / calcBarWidth(MIN_BAR_MARGIN_HORIZONTAL));
  return room ? values.slice(-room) : [];
}

export function barMarginFor(count: number, chartWidth: number): number {
  if (!count) return MIN_BAR_MARGIN_HORIZONTAL;
  const even = (chartWidth - count * BAR_WIDTH) / (2 * count);
  return Math.min(Math.max(even, MIN_BAR_MARGIN_HORIZONTAL), MAX_BAR_MARGIN_HORIZONTAL);
}

/** Where a bar begins, counted from the left. */
export function barLeft(index: number, count: number, margin: number, chartWidth: number): number {
  return chartWidth - (count - index) * calcBarWidth(margin) + margin;
}

/** The bar under a finger, counted from the left of those that show. The bars end at the right edge. */
export function barIndexAt(x: number, count: number, margin: number, chartWidth: number): number {
  'worklet';
  const fromRight = Math.floor((chartWidth - x) / calcBarWidth(margin));
  return Math.min(Math.max(count - 1 - fromRight, 0), count - 1);
}

export function barHeight(value: number, lowest: number, highest: number, chartHeight: number): number {
  // Where nothing moved, the bars stand half-way.
  const part = highest > lowest ? (value - lowest) / (highest - lowest) : 0.5;
  return chartHeight * (MIN_BAR_HEIGHT_RATIO + (1 - MIN_BAR_HEIGHT_RATIO) * part);
}
