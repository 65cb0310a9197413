import { i18n } from '@/ui/i18n/i18n';
import { cutTooLongDecimal, NORMAL_DISPLAY_DIGITS, readDecimal, roundFee } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { stringToLocalForDisplay, UNKNOWN_AMOUNT } from './localNumbers';

/** The smallest amount with eight digits. */
const LEAST = '0.0000001';

/** Formats an amount of a coin with at most eight digits. Whole numbers are never shortened. */
export function toShownAmount(amount: string | undefined): string {
  if (!amount) return UNKNOWN_AMOUNT;
  const value = readDecimal(amount);
  // Don't show small amounts as zero.
  if (value?.gt(0) && value.lt(LEAST)) return `< ${stringToLocalForDisplay(LEAST)}`;
  return stringToLocalForDisplay(cutTooLongDecimal(amount, NORMAL_DISPLAY_DIGITS));
}

/** Formats a fee, or the least that is needed. Always rounds up, so that whoever enters it has enough. */
export const toShownFee = (fee: string | undefined): string =>
  readDecimal(fee) ? stringToLocalForDisplay(roundFee(fee as string)) : UNKNOWN_AMOUNT;

/** Large amounts are shortened in rows. The units are translated, because a Turkish "B" means a thousand. */
const LARGE = [
  [12, 'cmm_trillions'],
  [9, 'cmm_billions'],
] as const;

/** These languages have no word for a billion. Their next smaller unit, 億, is a hundred million. */
const COUNTS_IN_MYRIADS = /^(ja|ko|zh)/;

/** Like `toShownAmount`, but shortened for rows: 123,456,789,012.5 becomes "123.4 B". Always rounds down. */
export function toRowAmount(amount: string | undefined): string {
  const value = readDecimal(amount);
  const [digits, textKey] = LARGE.find(([least]) => value?.gte(`1e${least}`)) ?? [];
  if (!value || !digits) return toShownAmount(amount);
  const power = digits === 9 && COUNTS_IN_MYRIADS.test(i18n.locale) ? 8 : digits;
  const short = value.shiftedBy(-power).decimalPlaces(1, BigNumber.ROUND_DOWN);
  return i18n.t(textKey, { amount: stringToLocalForDisplay(short.toFixed()) });
}
