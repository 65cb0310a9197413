import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { cutTooLongDecimal, NORMAL_DISPLAY_DIGITS } from '@/utils/amounts';

/** A balance as lists show it: eight digits at most, and never a part of its whole number. */
export const toShownAmount = (balance: string): string =>
  stringToLocalForDisplay(cutTooLongDecimal(balance, NORMAL_DISPLAY_DIGITS));
