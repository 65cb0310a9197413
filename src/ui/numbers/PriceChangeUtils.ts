/*
 * Builds the text of a price change, with a sign that depends on its type.
 */
import { mapPriceChange, PriceChangeType } from '@/utils/priceChange';
import { toPercentText } from './percentText';

export enum PriceChangePrefixType {
  plusAndMinus = 'plusAndMinus',
}

const SIGNS: Record<PriceChangeType, string> = {
  [PriceChangeType.up]: '+',
  [PriceChangeType.down]: '−',
  [PriceChangeType.unchanged]: '',
};

export const PriceChangeUtils = {
  mapPriceChange,

  /** `+1.20%`, `−0.35%`. There is only one prefix type so far. */
  getPriceChangeTextInPercentageWithPrefix(
    percentage: string,
    _prefixType: PriceChangePrefixType,
    type: PriceChangeType,
  ): string {
    // The percentage may bring its own sign, which is removed first: "-0.35" with the type `down`
    // becomes "−0.35%", not "−-0.35%".
    return toPercentText(percentage.replace(/^[-+]/, ''), SIGNS[type]);
  },
};
