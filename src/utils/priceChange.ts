import { readDecimal } from '@/utils/amounts';

export enum PriceChangeType {
  up = 'up',
  down = 'down',
  unchanged = 'unchanged',
}

export interface PriceChange {
  /** To two decimals, with its "-" when it is one. */
  priceChangeInPercent: string;
  type: PriceChangeType;
}

/** A change in percent. What rounds to zero did not change. */
export function mapPriceChange(priceChange24h: string | number | undefined | null): PriceChange {
  const change = readDecimal(priceChange24h)?.decimalPlaces(2);
  if (!change || change.isZero()) return { priceChangeInPercent: '0.00', type: PriceChangeType.unchanged };
  const type = change.gt(0) ? PriceChangeType.up : PriceChangeType.down;
  return { priceChangeInPercent: change.toFixed(2), type };
}
