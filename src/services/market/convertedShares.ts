import { cutTooLongDecimal, NORMAL_DISPLAY_DIGITS, readDecimal } from '@/utils/amounts';
import type { BigNumber } from '@/utils/decimal';
import type { OndoMarketData } from './ondoMarketData';

export interface ConvertibleShares {
  /** The shares that one token represents. */
  multiplier: BigNumber;
  ticker: string;
}

/** Undefined if the coin is no tokenised stock, or the issuer doesn't say how many shares it represents. */
export function convertibleShares(data: OndoMarketData | undefined): ConvertibleShares | undefined {
  const multiplier = readDecimal(data?.sharesMultiplier);
  if (
    data?.issuer !== 'ONDO' ||
    data.marketDataStatus !== 'OK' ||
    !multiplier?.gt(0) ||
    !data.underlyingMarket
  )
    return undefined;
  return { multiplier, ticker: data.underlyingMarket.ticker ?? '' };
}

export const computeApproxShares = (
  balance: string,
  { multiplier }: ConvertibleShares,
): string | undefined => {
  const amount = readDecimal(balance);
  return amount && cutTooLongDecimal(amount.times(multiplier).toFixed(), NORMAL_DISPLAY_DIGITS);
};
