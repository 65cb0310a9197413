import { readDecimal } from '@/utils/amounts';

export enum PriceChangeType {
  up = 'up',
  down = 'down',
  unchanged = 'unchanged',
}

export interface PriceChange {
  /** With two decimals, and "-" if it's negative. */
  priceChangeInPercent: string;
  type: PriceChangeType;
}

/** A change in percent. If it rounds to zero, it counts as unchanged. */
export function mapPriceChange(priceChange24h: string | number | undefined | null): PriceChange {
  const change = readDecimal(priceChange24h)?.decimalPlaces(2);
  if (!change || change.isZero()) return { priceChangeInPercent: '0.00', type: PriceChangeType.unchanged };
  const type = change.gt(0) ? PriceChangeType.up : PriceChangeType.down;
  return { priceChangeInPercent: change.toFixed(2), type };
}
