import { i18n } from '@/ui/i18n/i18n';
import { cutTooLongDecimal, NORMAL_DISPLAY_DIGITS, readDecimal, roundFee } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { stringToLocalForDisplay, UNKNOWN_AMOUNT } from './localNumbers';

/** The least that eight digits can say. */
const LEAST = '0.0000001';

/** An amount of a coin as it is shown: eight digits at most, and never a part of its whole number. */
export function toShownAmount(amount: string | undefined): string {
  if (!amount) return UNKNOWN_AMOUNT;
  const value = readDecimal(amount);
  // Little is not nothing.
  if (value?.gt(0) && value.lt(LEAST)) return `< ${stringToLocalForDisplay(LEAST)}`;
  return stringToLocalForDisplay(cutTooLongDecimal(amount, NORMAL_DISPLAY_DIGITS));
}

/** What a payment costs, never less than that. */
export const toShownFee = (fee: string | undefined): string =>
  readDecimal(fee) ? stringToLocalForDisplay(roundFee(fee as string)) : UNKNOWN_AMOUNT;

/** What has no room in a row, from a billion on. Each language has its own letters: a Turkish "B" is a thousand. */
const LARGE = [
  [12, 'cmm_trillions'],
  [9, 'cmm_billions'],
] as const;

/** The same for rows, where the unit must stay in sight: 123,456,789,012.5 is "123.4 B". Never more than there is. */
export function toRowAmount(amount: string | undefined): string {
  const value = readDecimal(amount);
  const [power, textKey] = LARGE.find(([digits]) => value?.gte(`1e${digits}`)) ?? [];
  if (!value || !power) return toShownAmount(amount);
  const short = value.shiftedBy(-power).decimalPlaces(1, BigNumber.ROUND_DOWN);
  return i18n.t(textKey, { amount: stringToLocalForDisplay(short.toFixed()) });
}
