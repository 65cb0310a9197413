/** The texts of an offer, for comparing it with others. */
import { getMainCoin } from '@/coins/coinType';
import { CoinUtils } from '@/services/coins/coinUtils';
import {
  calculateRate,
  checkLimitAmountError,
  ExchangeFeeType,
  type ExchangeQuote,
  getFeeOnTop,
  getLeastToAmount,
  type LimitError,
} from '@/services/swap/quotes';
import { i18n } from '@/ui/i18n/i18n';
import { getDisplayFiatAmountText, UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toRowAmount, toShownAmount, toShownFee } from '@/ui/numbers/shownAmount';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';

/**
 * The record type demands a text for each kind of LimitError, so a new kind doesn't compile until
 * it has one here. The texts are functions because the limits and the symbol come from the quote.
 */
const LIMITS: Readonly<Record<LimitError, (quote: ExchangeQuote) => string>> = {
  unknown: () => i18n.t('ex_error_tradeMinAmount'),
  tooLittle: ({ exchangeLimit, fromCurrency: { symbol } }) =>
    i18n.t('ex_X_con_tradeMinAmount_new', { amount: toShownFee(exchangeLimit?.minFromAmount), symbol }),
  tooMuch: ({ exchangeLimit, fromCurrency: { symbol } }) =>
    i18n.t('ex_X_con_tradeMaxAmount', { amount: toShownAmount(exchangeLimit?.maxFromAmount), symbol }),
};

/** Why the provider doesn't accept this amount. */
export function getLimitText(quote: ExchangeQuote): string | undefined {
  // No error means that the amount is accepted. The && then passes the empty result on, so callers
  // can use the return value itself as the test.
  const error = checkLimitAmountError(quote.fromAmount, quote.exchangeLimit);
  return error && LIMITS[error](quote);
}

export const getReceivedText = ({ toAmount, toCurrency }: ExchangeQuote): string =>
  `≈ ${toRowAmount(toAmount)} ${toCurrency.symbol}`;

export function getLeastText(quote: ExchangeQuote): string {
  // Without a least amount the symbol is left out too: UNKNOWN_AMOUNT stands alone.
  const least = getLeastToAmount(quote);
  return least === undefined ? UNKNOWN_AMOUNT : `${toRowAmount(least)} ${quote.toCurrency.symbol}`;
}

/**
 * The && keeps an empty toAmount away from the division.
 */
export const getRateText = ({ fromAmount, toAmount, fromCurrency, toCurrency }: ExchangeQuote): string =>
  `1 ${fromCurrency.symbol} ≈ ${toShownAmount(toAmount && calculateRate(fromAmount, toAmount))} ${toCurrency.symbol}`;

/** In the user's currency. If there is no price, in the coin that pays the fee. */
export function getFeeText({ feeInfo, fromCurrency }: ExchangeQuote, fiatSymbol: string): string {
  // A fiat fee that is missing, unreadable or zero falls through to the coin.
  if (readDecimal(feeInfo.totalFiatFee)?.gt(0))
    return getDisplayFiatAmountText(feeInfo.totalFiatFee, fiatSymbol);
  // Either part may be missing and then counts as 0: 0.001 and 0.0005 make "0.0015". A bare
  // toFixed keeps tiny fees out of exponent notation.
  const fee = new BigNumber(feeInfo.fee || 0).plus(feeInfo.crossChainFee || 0).toFixed();
  // A token's network fee is paid in its chain's main coin, so the symbol isn't that of
  // fromCurrency.
  const symbol = CoinUtils.safeGetSymbolByCoinType(getMainCoin(fromCurrency.coinType)) ?? '';
  return `${toShownFee(fee)} ${symbol}`;
}

export const getFeeTitle = (quote: ExchangeQuote): string =>
  i18n.t(
    quote.feeInfo.type === ExchangeFeeType.TX_FEE || getFeeOnTop(quote) !== '0'
      ? 'swap_offer_feeTx'
      : 'swap_offer_feeProvider',
  );

export function getMinimumText({ exchangeLimit, fromCurrency: { symbol } }: ExchangeQuote): string {
  const least = exchangeLimit?.minFromAmount;
  // A limit of zero reads like none.
  return readDecimal(least)?.gt(0)
    ? i18n.t('swap_offer_from', { amount: toShownFee(least), symbol })
    : i18n.t('swap_offer_anyAmount');
}
