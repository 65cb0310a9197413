import { mapPriceChange, PriceChangeType } from '@/utils/priceChange';
import { stringToLocalForDisplay } from './localNumbers';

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

  /** `+1.20%`, `−0.35%`. There is one way to write the sign so far. */
  getPriceChangeTextInPercentageWithPrefix(
    percentage: string,
    _prefixType: PriceChangePrefixType,
    type: PriceChangeType,
  ): string {
    return `${SIGNS[type]}${stringToLocalForDisplay(percentage.replace(/^[-+]/, ''))}%`;
  },
};
