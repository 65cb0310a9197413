import { cutTooLongDecimal, NORMAL_DISPLAY_DIGITS, readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { stringToLocalForDisplay, UNKNOWN_AMOUNT } from './localNumbers';

/** An amount of a coin as it is shown: eight digits at most, and never a part of its whole number. */
export const toShownAmount = (amount: string | undefined): string =>
  amount ? stringToLocalForDisplay(cutTooLongDecimal(amount, NORMAL_DISPLAY_DIGITS)) : UNKNOWN_AMOUNT;

/** What has no room in a row, from a billion on. */
const LARGE = [
  [12, 'T'],
  [9, 'B'],
] as const;

/** The same for rows, where the unit must stay in sight: 123,456,789,012.5 is "123.4 B". Never more than there is. */
export function toRowAmount(amount: string | undefined): string {
  const value = readDecimal(amount);
  const [power, letter] = LARGE.find(([digits]) => value?.gte(`1e${digits}`)) ?? [];
  if (!value || !power) return toShownAmount(amount);
  const short = value.shiftedBy(-power).decimalPlaces(1, BigNumber.ROUND_DOWN);
  return `${stringToLocalForDisplay(short.toFixed())} ${letter}`;
}
