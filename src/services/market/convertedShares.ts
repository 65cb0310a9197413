import { cutTooLongDecimal, NORMAL_DISPLAY_DIGITS, readDecimal } from '@/utils/amounts';
import type { BigNumber } from '@/utils/decimal';
import type { OndoMarketData } from './ondoMarketData';

export interface ConvertibleShares {
  /** How many shares one token stands for. */
  multiplier: BigNumber;
  ticker: string;
}

/** Nothing for a coin that stands for no share, or while its issuer can't say for how many. */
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
