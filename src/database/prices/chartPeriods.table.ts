/** In the order in which they are shown. */
export const CHART_PERIODS = ['1D', '1W', '1M'] as const;

export type ChartPeriod = (typeof CHART_PERIODS)[number];

/** The hours between two points of a chart, and the number of points. The backend is queried with the same values. */
export const CHART_PERIOD_CONFIG: Readonly<Record<ChartPeriod, { unitHour: number; limit: number }>> = {
  '1D': { unitHour: 0.5, limit: 48 },
  '1W': { unitHour: 3, limit: 56 },
  '1M': { unitHour: 12, limit: 60 },
};
