/** The change of the total, as numbers and as text. */

import type { ChartPeriod } from '@/database/prices/chartPeriods.table';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toPercentText } from '@/ui/numbers/percentText';
import { DISPLAY_FIAT_DECIMALS, readDecimal } from '@/utils/amounts';
import { DateUtils } from '@/utils/dates';
import { BigNumber } from '@/utils/decimal';
import type { TrendPoint } from './trend';

/** A time that was selected in the chart, or the whole period. */
export interface TimeLabel {
  kind: 'timestamp' | 'range';
  /**
   * The period or the timestamp as a string at first, and the readable date after formatTimeLabel.
   */
  text: string;
}

/**
 * Signed decimal strings, not rounded yet. A percentage of '25' means 25%.
 */
export interface AssetChangeSummary {
  changeAmount: string;
  changePercent: string;
  timeLabel: TimeLabel;
}

export type Direction = 'up' | 'down' | 'flat';

/**
 * Amount and percentage have separate directions, because each is rounded by itself: from 0.010 to
 * 0.014, the amount is flat while the percentage is up by 40.
 */
export interface DisplayedChangeSummary {
  changeAmountText: string;
  amountDirection: Direction;
  changePercentText: string;
  percentDirection: Direction;
  timeLabel: TimeLabel;
}

/** The change from the first point to the selected one, or else to the last. */
export function calculateAssetChangeSummary(
  points: readonly TrendPoint[],
  selectedIndex: number | undefined,
  periodLabel: ChartPeriod,
): AssetChangeSummary {
  // With no points, the index is -1 and nothing is found, which gives a change of zero.
  const current = points[selectedIndex ?? points.length - 1];
  const range: TimeLabel = { kind: 'range', text: periodLabel };
  if (!current) return { changeAmount: '0', changePercent: '0', timeLabel: range };
  // From 200 to 250, the change is 50 and the percentage 50 / 200 * 100 = 25. A base of zero would
  // mean dividing by zero, so the percentage is then '0'.
  const base = new BigNumber((points[0] ?? current).amount);
  const change = new BigNumber(current.amount).minus(base);
  return {
    changeAmount: change.toFixed(),
    changePercent: base.isZero() ? '0' : change.div(base).times(100).toFixed(),
    timeLabel: selectedIndex === undefined ? range : { kind: 'timestamp', text: current.timestamp },
  };
}

/** Without its sign. */
const toDisplayDecimals = (value: string) =>
  (readDecimal(value) ?? new BigNumber(0)).abs().toFixed(DISPLAY_FIAT_DECIMALS, BigNumber.ROUND_HALF_UP);

/**
 * Flat gets a plus: -0.004 is shown as +0.00, never as a negative zero.
 */
const signOf = (value: string) => (UiAssetChangeSummaryMapper.directionOf(value) === 'down' ? '−' : '+');

export const UiAssetChangeSummaryMapper = {
  toDisplay: (
    { changeAmount, changePercent, timeLabel }: AssetChangeSummary,
    fiatNarrowSymbol: string,
  ): DisplayedChangeSummary => ({
    changeAmountText: UiAssetChangeSummaryMapper.formatChangeAmount(changeAmount, fiatNarrowSymbol),
    amountDirection: UiAssetChangeSummaryMapper.directionOf(changeAmount),
    changePercentText: UiAssetChangeSummaryMapper.formatChangePercent(changePercent),
    percentDirection: UiAssetChangeSummaryMapper.directionOf(changePercent),
    timeLabel: UiAssetChangeSummaryMapper.formatTimeLabel(timeLabel),
  }),

  // Expects the raw label. A text that was already formatted can't be read as a number again.
  formatTimeLabel: ({ kind, text }: TimeLabel): TimeLabel =>
    kind === 'range'
      ? { kind, text }
      : { kind, text: DateUtils.toFormatString(Number(text), 'YYYY/M/DD HH:mm') },

  /** Changes that round to zero count as none. */
  directionOf(value: string): Direction {
    // Must round in the same way as toDisplayDecimals, or the sign could contradict the digits.
    // Unreadable values count as flat.
    const change = readDecimal(value)?.decimalPlaces(DISPLAY_FIAT_DECIMALS, BigNumber.ROUND_HALF_UP);
    if (!change || change.isZero()) return 'flat';
    return change.gt(0) ? 'up' : 'down';
  },

  // The sign stands before the currency symbol, and the digits are formatted without it.
  formatChangeAmount: (amount: string, fiatSymbol: string): string =>
    signOf(amount) + fiatSymbol + stringToLocalForDisplay(toDisplayDecimals(amount)),

  formatChangePercent: (percent: string): string =>
    toPercentText(toDisplayDecimals(percent), signOf(percent)),
};
