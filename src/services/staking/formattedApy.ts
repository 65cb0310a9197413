import { readDecimal } from '@/utils/amounts';

/** A yield in percent, with two decimals: "--" if it's unknown, and "0" for none. */
export function getFormattedAPY(apy: string | undefined): string {
  const value = readDecimal(apy);
  if (!value?.isFinite()) return '--';
  return apy === '0' ? '0' : value.toFixed(2);
}
