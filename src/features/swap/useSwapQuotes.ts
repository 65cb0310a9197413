import { useMemo, useState } from 'react';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { steadyNow } from '@/platform/steadyClock';
import { useOneCoinPriceByFilter } from '@/services/prices/priceHooks';
import { ExchangeQuoteMapper, fetchQuotes } from '@/services/swap/quoteRequests';
import {
  checkLimitAmountError,
  type ExchangeQuote,
  type ExchangeQuoteInput,
  ExchangeRateType,
  getLeastToAmount,
  isCouldSwap,
  isSlippageHigh,
  USUAL_SLIPPAGE,
} from '@/services/swap/quotes';
import { useRepeatedAnswer } from '@/ui/hooks/useRepeatedAnswer';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { convertToFiatPrice, readDecimal } from '@/utils/amounts';
import { BigNumber, compareTwoBN2 } from '@/utils/decimal';
import { MINUTE, SECOND } from '@/utils/time';

/** The polling interval of quotes, and the debounce while an amount is typed. */
const RHYTHM = { pauseMs: MINUTE, waitMs: 250 };
/** Older quotes aren't ordered: polling may have stopped while the application was in the background. */
const OLDEST_MS = RHYTHM.pauseMs + 15 * SECOND;

export enum ProviderListStatus {
  Idle,
  Loading,
  HasProvider,
  HasNoProvider,
  /** The request failed. */
  Failed,
}

const askForQuotes = async (input: ExchangeQuoteInput) => ({
  quotes: await fetchQuotes(input),
  at: steadyNow(),
});

/** The price of a coin in the user's currency. */
export const useExchangeRateWithFiat = (coinType?: CoinType): string | undefined =>
  convertToFiatPrice(useOneCoinPriceByFilter({ coinType: coinType ?? '' })?.usdRate, useFiatRate());

/** If the amount is too small for all, the one with the smallest minimum says so. */
const findLeastDemanding = (quotes: readonly ExchangeQuote[]): ExchangeQuote | undefined =>
  quotes
    .filter(
      ({ fromAmount, exchangeLimit }) => checkLimitAmountError(fromAmount, exchangeLimit) === 'tooLittle',
    )
    .sort((a, b) =>
      compareTwoBN2(a.exchangeLimit?.minFromAmount ?? 0, b.exchangeLimit?.minFromAmount ?? 0),
    )[0];

interface Comparison {
  /** Of one pay coin, and of one main coin of its network, in the same currency. */
  payPrice?: string;
  feePrice?: string;
  /** The user has typed a slippage, or wants a fixed rate. */
  isSlippageSet?: boolean;
}

/**
 * If the usual offer's bridge takes more than prices usually change, the one that brings most at least for all that leaves.
 * Fees alone don't tell: some stand on top, others are hidden in the price.
 */
function avoidDearBridge(
  usual: ExchangeQuote,
  quotes: readonly ExchangeQuote[],
  { payPrice, feePrice, isSlippageSet }: Comparison,
): ExchangeQuote {
  const paid = new BigNumber(usual.fromAmount).times(payPrice || 0);
  const bridgeOf = ({ feeInfo }: ExchangeQuote) =>
    new BigNumber(feeInfo.crossChainFee || 0).times(feePrice || 0);
  if (!paid.gt(0) || bridgeOf(usual).lte(paid.times(USUAL_SLIPPAGE).div(100))) return usual;
  const yieldOf = (quote: ExchangeQuote) =>
    new BigNumber(getLeastToAmount(quote) ?? 0).div(paid.plus(bridgeOf(quote)));
  return quotes
    .filter(quote => isCouldSwap(quote) && !(isSlippageSet && isSlippageHigh(quote)))
    .reduce((best, quote) => (yieldOf(quote).gt(yieldOf(best)) ? quote : best), usual);
}

/**
 * The selected provider, if it has a quote. Otherwise, the first one that accepts the amount, and the slippage if possible,
 * unless its bridge takes a large part of a small amount.
 */
export function selectQuote(
  quotes: readonly ExchangeQuote[],
  providerKey?: string,
  comparison: Comparison = {},
): ExchangeQuote | undefined {
  const chosen = quotes.find(({ providerInfo }) => providerInfo.providerKey === providerKey);
  if (chosen) return chosen;
  const usual =
    quotes.find(quote => isCouldSwap(quote) && !isSlippageHigh(quote)) ?? quotes.find(isCouldSwap);
  return usual ? avoidDearBridge(usual, quotes, comparison) : (findLeastDemanding(quotes) ?? quotes[0]);
}

/**
 * The providers' quotes for the current content of the form. Quotes for anything else are never shown or
 * ordered, because the order uses the addresses and amount of its quote.
 */
export function useQuotesUseCase(input: ExchangeQuoteInput | undefined, isResting: boolean) {
  const { answer, isCurrent, error, fetch, tryAgain } = useRepeatedAnswer(input, askForQuotes, {
    ...RHYTHM,
    isResting,
  });
  const pair = input && `${input.fromCurrency.coinType} ${input.toCurrency.coinType}`;
  const [chosen, setChosen] = useState<{ pair?: string; providerKey?: string }>({});
  const feeFiatExchangeRate = useExchangeRateWithFiat(input && getMainCoin(input.fromCurrency.coinType));
  const payPrice = useExchangeRateWithFiat(input?.fromCurrency.coinType);
  const current = isCurrent ? answer : undefined;
  const quotes = useMemo(
    () =>
      current?.reply.quotes.map(quote =>
        ExchangeQuoteMapper.fromGql(quote, current.question, { feeFiatExchangeRate }),
      ) ?? [],
    [current, feeFiatExchangeRate],
  );
  const findStatus = (): ProviderListStatus => {
    if (!input) return ProviderListStatus.Idle;
    if (current) return quotes.length ? ProviderListStatus.HasProvider : ProviderListStatus.HasNoProvider;
    return error ? ProviderListStatus.Failed : ProviderListStatus.Loading;
  };
  return {
    quotes,
    quote: selectQuote(quotes, chosen.pair === pair ? chosen.providerKey : undefined, {
      payPrice,
      feePrice: feeFiatExchangeRate,
      isSlippageSet: input?.rateType === ExchangeRateType.Fixed || !!readDecimal(input?.editingSlippage),
    }),
    status: findStatus(),
    isFresh: () => !!current && steadyNow() - current.reply.at <= OLDEST_MS,
    fetch,
    tryAgain,
    /** For this pair of coins only. */
    selectProvider: (providerKey?: string) => setChosen({ pair, providerKey }),
  };
}
