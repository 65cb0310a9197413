/*
 * Maps chart periods to translation keys; the `Record` type demands an entry for each period.
 */
import type { ChartPeriod } from '@/database/prices/chartPeriods.table';
import type { TextKey } from '@/ui/i18n/translations';

export const PERIOD_KEYS: Readonly<Record<ChartPeriod, TextKey>> = {
  '1D': 'chart_period_day',
  '1W': 'chart_period_week',
  '1M': 'chart_period_month',
};
