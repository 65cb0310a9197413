import { cutTooLongDecimal, NORMAL_DISPLAY_DIGITS } from '@/utils/amounts';
import { stringToLocalForDisplay, UNKNOWN_AMOUNT } from './localNumbers';

/** An amount of a coin as it is shown: eight digits at most, and never a part of its whole number. */
export const toShownAmount = (amount: string | undefined): string =>
  amount ? stringToLocalForDisplay(cutTooLongDecimal(amount, NORMAL_DISPLAY_DIGITS)) : UNKNOWN_AMOUNT;
