/** The fees of a payout and the amount that arrives. */
import type { CoinType } from '@/coins/coinType.table';
import { addIssuerFee, BridgeUtils } from '@/services/bankRamp/bridgeUtils';
import type { BridgeXyzCurrencyOption } from '@/services/bankRamp/currencyOptions';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';

const isDollar = (symbol: string): boolean => /^usd/i.test(symbol);

export interface PayoutTerms {
  /** The service's name of the coin. */
  currency: string;
  /** In percent. */
  feePercentage: string;
  /** In coin units. A whole number for dollar coins. */
  minimumTransactionAmount: string;
}

/** Undefined for coins that aren't offered. */
export function getPayoutTerms(
  options: readonly BridgeXyzCurrencyOption[],
  coinType: CoinType,
): PayoutTerms | undefined {
  const option = options.find(one => one.coinType === coinType);
  if (!option) return undefined;
  const feePercentage = addIssuerFee(option.developerFeePercent, option.symbol).toFixed();
  // Minimums are in coin units, so only those of dollar coins can be compared.
  const alike = options.filter(one => one === option || (isDollar(one.symbol) && isDollar(option.symbol)));
  const highest = BigNumber.max(...alike.map(one => one.minimumTransactionAmount));
  const decimals = isDollar(option.symbol) ? 0 : 8;
  const minimum = BridgeUtils.calculateMinimumTransactionAmount(highest.toFixed(), feePercentage, decimals);
  return {
    currency: option.symbol,
    feePercentage,
    minimumTransactionAmount: new BigNumber(minimum).toFixed(),
  };
}

export interface PayoutEstimate {
  /** In US dollars. */
  estimatedFee: string;
  receiving: string;
}

/** Undefined if the amount or the coin's price is unknown. Rounds down the amount that arrives. */
export function estimatePayout(
  amount: string,
  feePercentage: string,
  usdRate: string | undefined,
): PayoutEstimate | undefined {
  if (!readDecimal(amount) || !readDecimal(usdRate)?.gt(0)) return undefined;
  const rate = usdRate as string;
  const fee = BridgeUtils.calculateDeveloperFee(amount, feePercentage);
  const estimatedFee = BridgeUtils.calculateUsdFiatAmount(fee, rate);
  const receiving = new BigNumber(BridgeUtils.calculateUsdFiatAmount(amount, rate))
    .minus(estimatedFee)
    .toFixed(2, BigNumber.ROUND_DOWN);
  return { estimatedFee, receiving };
}

export type AmountFault = 'belowMinimum' | 'aboveBalance';

/** An unknown balance is no fault of the amount. */
export function findAmountFault(
  amount: string,
  minimum: string,
  balance: string | undefined,
): AmountFault | undefined {
  const value = readDecimal(amount);
  if (!value) return undefined;
  if (value.lt(minimum)) return 'belowMinimum';
  return readDecimal(balance)?.lt(value) ? 'aboveBalance' : undefined;
}
