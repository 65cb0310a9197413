/** The providers' offers for an amount. */
import { DISPLAY_CRYPTO_DECIMALS, readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import type { ExchangeCurrency } from './currencies';

export enum ExchangeRateType {
  Floating = 'Floating',
  Fixed = 'Fixed',
}

export enum ExchangeFeeType {
  /** The network's fee. */
  TX_FEE = 'TX_FEE',
  /** The provider's fee, already included in the rate. */
  PROVIDER = 'PROVIDER',
}

/** Everything that an offer depends on. An order takes its amount and addresses from the offer. */
export interface ExchangeQuoteInput {
  fromCurrency: ExchangeCurrency;
  toCurrency: ExchangeCurrency;
  fromAmount: string;
  rateType: ExchangeRateType;
  fromAddress: string;
  toAddress: string;
  /** In percent, as typed. */
  editingSlippage?: string;
  routeId?: string;
}

export interface ExchangeLimit {
  minFromAmount?: string;
  maxFromAmount?: string;
  hasUnknownMinFromAmount: boolean;
}

export interface ExchangeFeeInfo {
  /** In the main coin of the pay coin. Empty if there is none. */
  fee: string;
  type: ExchangeFeeType;
  crossChainFee: string;
  totalFiatFee: string;
}

export interface ExchangeProviderInfo {
  providerKey: string;
  name: string;
  iconUrl: string;
  termsUrl: string;
  displayCampaignOnGoingTag: boolean;
}

export interface ExchangeQuote {
  quoteId: string;
  provider: string;
  providerInfo: ExchangeProviderInfo;
  fromCurrency: ExchangeCurrency;
  toCurrency: ExchangeCurrency;
  fromAmount: string;
  /** Empty if the provider doesn't say. */
  toAmount: string;
  feeInfo: ExchangeFeeInfo;
  exchangeLimit?: ExchangeLimit;
  /** In percent: the largest price change that the provider uses. Empty if it doesn't say. */
  slippage: string;
  /** In percent: what was typed, or what the wallet usually allows. Orders that are further below the offer are refused. */
  allowedSlippage: string;
  defaultSlippage?: string;
}

/** Whether the amount is missing, or rounds to zero on screen. */
export const isInvalidAmount = (amount?: string | null): boolean =>
  !readDecimal(amount)
    ?.decimalPlaces(DISPLAY_CRYPTO_DECIMALS - 1, BigNumber.ROUND_HALF_UP)
    .gt(0);

/** A limit of 0 means that there is none. */
const compareWithLimit = (amount?: string, limit?: string): number => {
  const [value, bound] = [readDecimal(amount), readDecimal(limit)];
  return value && bound && !bound.isZero() ? (value.comparedTo(bound) ?? 0) : 0;
};

export const isLessThanMinAmount = (amount?: string, minimum?: string): boolean =>
  compareWithLimit(amount, minimum) < 0;
export const isGreaterThanMaxAmount = (amount?: string, maximum?: string): boolean =>
  compareWithLimit(amount, maximum) > 0;

export type LimitError = 'unknown' | 'tooLittle' | 'tooMuch';

/** Why a provider doesn't accept an amount. */
export function checkLimitAmountError(amount: string, limit?: ExchangeLimit): LimitError | undefined {
  if (limit?.hasUnknownMinFromAmount) return 'unknown';
  if (isLessThanMinAmount(amount, limit?.minFromAmount)) return 'tooLittle';
  return isGreaterThanMaxAmount(amount, limit?.maxFromAmount) ? 'tooMuch' : undefined;
}

export const isCouldSwap = ({ fromAmount, exchangeLimit }: ExchangeQuote): boolean =>
  !checkLimitAmountError(fromAmount, exchangeLimit);

export const calculateRate = (fromAmount: string, toAmount: string): string =>
  new BigNumber(toAmount).div(fromAmount).toFixed(DISPLAY_CRYPTO_DECIMALS);

const reduce = (amount: string, percent: string): BigNumber =>
  new BigNumber(amount || 0).times(new BigNumber(100).minus(percent)).div(100);

/** The amount that arrives at the provider's largest price change. Undefined if that is unknown. */
export const getLeastToAmount = ({ toAmount, slippage }: ExchangeQuote): string | undefined =>
  slippage && toAmount
    ? reduce(toAmount, slippage).decimalPlaces(DISPLAY_CRYPTO_DECIMALS, BigNumber.ROUND_DOWN).toFixed()
    : undefined;

/** Whether the provider uses more than was typed, or than is usual. */
export const isSlippageHigh = ({ slippage, allowedSlippage }: ExchangeQuote): boolean =>
  !!readDecimal(slippage)?.gt(allowedSlippage);

/**
 * The fee paid on top of the amount, in the main coin of the pay coin. A provider's own fee is already included in the
 * price.
 */
export const getFeeOnTop = ({ feeInfo: { type, fee, crossChainFee } }: ExchangeQuote): string =>
  new BigNumber((type === ExchangeFeeType.TX_FEE && fee) || 0).plus(crossChainFee || 0).toFixed();

/** In percent: allowed if the user typed nothing. */
export const USUAL_SLIPPAGE = 5;
/** In percent: the highest value that can be set. */
export const MOST_SLIPPAGE = 50;

/** Whether an order pays as much as its offer promised. The last digits may differ by rounding. */
export function isPromiseKept(
  { toAmount: promised, slippage, allowedSlippage }: ExchangeQuote,
  toAmount: string,
): boolean {
  const most = BigNumber.min(slippage || allowedSlippage, allowedSlippage).toFixed();
  return new BigNumber(toAmount || 0).gte(reduce(promised, most).times(0.9999));
}
