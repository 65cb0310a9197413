/*
 * Turns a decimal string into the large and the small part of the displayed total, with the local
 * decimal separator ending the large part.
 */
import { getNumberFormat } from '@/platform/locale';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { safeSplitNumberParts } from '@/utils/amounts';

/** Splits the total, because its fraction is shown in a smaller size. */
export const UiTotalAssetsAmountMapper = {
  FRACTION_LENGTH: 2,

  toHeroNumberSegments(
    fiatSymbol: string,
    fiatAmount: string,
  ): { leadingText: string; fractionText: string } {
    const { integerPart, fractionPart } = safeSplitNumberParts(fiatAmount);
    const length = UiTotalAssetsAmountMapper.FRACTION_LENGTH;
    // The fraction is filled up or cut, not rounded: '5' becomes '50', and '999' becomes '99'.
    return {
      leadingText: `${fiatSymbol} ${stringToLocalForDisplay(integerPart)}${getNumberFormat().decimalSeparator}`,
      fractionText: fractionPart.padEnd(length, '0').slice(0, length),
    };
  },
};
