import { readDecimal } from '@/utils/amounts';

/** A yield in percent: two decimals, but none for nothing. */
export function getFormattedAPY(apy: string | undefined): string {
  const value = readDecimal(apy);
  if (!value?.isFinite()) return '--';
  return apy === '0' ? '0' : value.toFixed(2);
}
