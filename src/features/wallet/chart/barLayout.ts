/** The positions of the bars in the trend chart, for drawing and for touches. */
export const BAR_WIDTH = 2.5;
export const MIN_BAR_MARGIN_HORIZONTAL = 1;
export const MAX_BAR_MARGIN_HORIZONTAL = 13;
/** The height of the lowest bar, relative to the chart. */
export const MIN_BAR_HEIGHT_RATIO = 0.2;

/** The width of one bar with its margins. */
export function calcBarWidth(margin: number): number {
  'worklet';
  return BAR_WIDTH + 2 * margin;
}

/** The newest values, as many as fit. All of them until the chart has been measured. */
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

/** The left edge of a bar. */
export function barLeft(index: number, count: number, margin: number, chartWidth: number): number {
  return chartWidth - (count - index) * calcBarWidth(margin) + margin;
}

/** The index of the visible bar at a horizontal position. The bars are aligned to the right. */
export function barIndexAt(x: number, count: number, margin: number, chartWidth: number): number {
  'worklet';
  const fromRight = Math.floor((chartWidth - x) / calcBarWidth(margin));
  return Math.min(Math.max(count - 1 - fromRight, 0), count - 1);
}

export function barHeight(value: number, lowest: number, highest: number, chartHeight: number): number {
  // If all values are equal, the bars have half the height.
  const part = highest > lowest ? (value - lowest) / (highest - lowest) : 0.5;
  return chartHeight * (MIN_BAR_HEIGHT_RATIO + (1 - MIN_BAR_HEIGHT_RATIO) * part);
}
