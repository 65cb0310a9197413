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

/** A change in percent. If it rounds to zero, it counts as unchanged. Undefined if it isn't known. */
export function mapPriceChange(priceChange24h: string | number | undefined | null): PriceChange | undefined {
  const change = readDecimal(priceChange24h)?.decimalPlaces(2);
  if (!change) return undefined;
  if (change.isZero()) return { priceChangeInPercent: '0.00', type: PriceChangeType.unchanged };
  const type = change.gt(0) ? PriceChangeType.up : PriceChangeType.down;
  return { priceChangeInPercent: change.toFixed(2), type };
}
