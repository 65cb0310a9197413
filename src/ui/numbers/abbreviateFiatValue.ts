import { i18n } from '@/ui/i18n/i18n';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { toRowAmount } from './shownAmount';

const UNITS = [
  ['T', 12],
  ['B', 9],
  ['M', 6],
  ['K', 3],
] as const;

/** Shortens large values: "1.23M". */
export function abbreviateFiatValue(value: string | number): string {
  const amount = readDecimal(value);
  if (!amount) return '0';
  // A Turkish "B" means a thousand, and a Spanish one a thousand times more than an English one.
  if (!i18n.locale.startsWith('en') && amount.gte(1e9)) return toRowAmount(amount.toFixed());
  const [unit, zeros] = UNITS.find(([, digits]) => amount.abs().gte(`1e${digits}`)) ?? ['', 0];
  return amount.shiftedBy(-zeros).toFixed(2, BigNumber.ROUND_HALF_UP) + unit;
}
