/** Requests the providers' offers from the swap backend. */
import * as v from 'valibot';
import { GqlFeeType } from '@/coins/swapNetworks.table';
import { gql } from '@/services/backend/gql';
import { getSwapGqlClient } from '@/services/backend/gqlClient';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { foreignText } from '@/utils/foreignText';
import { amount, id, listOf, maybe, name, picture, type Read, readAnswer, webLink } from '@/utils/schema';
import { askProviders } from './askProviders';
import { type ExchangeCurrency, type GqlCurrency, GqlCurrencyMapper } from './currencies';
import {
  checkLimitAmountError,
  type ExchangeFeeInfo,
  ExchangeFeeType,
  type ExchangeLimit,
  type ExchangeProviderInfo,
  type ExchangeQuote,
  type ExchangeQuoteInput,
  ExchangeRateType,
  isInvalidAmount,
  MOST_SLIPPAGE,
  USUAL_SLIPPAGE,
} from './quotes';

const gqlProviderInfo = v.object({
  name,
  iconUrl: maybe(picture),
  termsUrl: maybe(webLink),
  isCampaignOnGoing: maybe(v.boolean()),
});

/** Offers without fees are rejected: people couldn't compare them. */
const gqlQuote = v.object({
  quoteId: id,
  provider: v.string(),
  providerInfo: gqlProviderInfo,
  toAmount: v.fallback(amount, ''),
  feeInfo: v.object({ fee: maybe(amount), type: v.string(), crossChainFee: maybe(amount) }),
  exchangeLimit: maybe(
    v.object({
      /** Empty if there is a minimum but it's unknown. */
      minFromAmount: maybe(v.union([v.literal(''), amount])),
      maxFromAmount: maybe(amount),
    }),
  ),
  slippage: maybe(amount),
  defaultSlippage: maybe(amount),
});
export type GqlQuote = Read<typeof gqlQuote>;

const acceptableQuote = v.pipe(
  gqlQuote,
  v.check(({ slippage }) => !(Number(slippage) > MOST_SLIPPAGE), `a slippage of at most ${MOST_SLIPPAGE}`),
);
const quotesAnswer = v.object({ getQuotesV2: listOf('quotes', acceptableQuote) });
const routesAnswer = v.object({ getRoutes: listOf('routes', v.object({ routeId: id })) });

interface GqlQuotesInput {
  from: GqlCurrency;
  to: GqlCurrency;
  fromAmount: string;
  fromAddress: string;
  destReceiver: string;
  slippage?: number;
  routeId?: string;
}

export interface ExchangeQuoteMapperOption {
  /** The fiat value of one main coin of the network that is paid from. */
  feeFiatExchangeRate?: string;
  toCoinFiatExchangeRate?: string;
}

export const GqlSlippageMapper = {
  /** Without a value, each provider uses its default. */
  mapFromEditingSlippage(
    editingSlippage: string | undefined,
    rateType: ExchangeRateType,
  ): number | undefined {
    if (rateType === ExchangeRateType.Fixed) return 0;
    return editingSlippage ? Number.parseFloat(editingSlippage) : undefined;
  },
};

const toGqlQuotesInput = (input: ExchangeQuoteInput): GqlQuotesInput => ({
  from: GqlCurrencyMapper.fromExchangeDomain(input.fromCurrency),
  to: GqlCurrencyMapper.fromExchangeDomain(input.toCurrency),
  fromAmount: input.fromAmount,
  fromAddress: input.fromAddress,
  destReceiver: input.toAddress,
  slippage: GqlSlippageMapper.mapFromEditingSlippage(input.editingSlippage, input.rateType),
  routeId: input.routeId,
});

export const ExchangeQuoteMapper = {
  fromGql(
    quote: GqlQuote,
    request: Omit<ExchangeQuoteInput, 'fromAddress' | 'toAddress'>,
    option?: ExchangeQuoteMapperOption,
  ): ExchangeQuote {
    const exchangeLimit = ExchangeQuoteMapper.mapExchangeLimit(quote.exchangeLimit);
    const { fromAmount } = request;
    const providerInfo = ExchangeQuoteMapper.mapExchangeProviderInfo(quote, fromAmount, exchangeLimit);
    return {
      quoteId: quote.quoteId,
      provider: providerInfo.name,
      providerInfo,
      fromCurrency: ExchangeQuoteMapper.mapCurrencyFromGql(request.fromCurrency),
      toCurrency: ExchangeQuoteMapper.mapCurrencyFromGql(request.toCurrency),
      fromAmount,
      toAmount: quote.toAmount,
      feeInfo: ExchangeQuoteMapper.mapFeeInfoFromGql(quote.feeInfo, option),
      exchangeLimit,
      slippage: ExchangeQuoteMapper.mapExchangeSlippage(quote, request),
      allowedSlippage: ExchangeQuoteMapper.mapAllowedSlippage(request),
      defaultSlippage: quote.defaultSlippage,
    };
  },

  /** What the provider says that it uses. If it says nothing, it has to use what was requested, or its default. */
  mapExchangeSlippage(
    { slippage, defaultSlippage }: Pick<GqlQuote, 'slippage' | 'defaultSlippage'>,
    { rateType, editingSlippage }: Pick<ExchangeQuoteInput, 'rateType' | 'editingSlippage'>,
  ): string {
    const requested = GqlSlippageMapper.mapFromEditingSlippage(editingSlippage, rateType);
    return String(slippage ?? requested ?? defaultSlippage ?? '');
  },

  mapAllowedSlippage({
    rateType,
    editingSlippage,
  }: Pick<ExchangeQuoteInput, 'rateType' | 'editingSlippage'>): string {
    if (rateType === ExchangeRateType.Fixed) return '0';
    return BigNumber.min(readDecimal(editingSlippage) ?? USUAL_SLIPPAGE, MOST_SLIPPAGE).toFixed();
  },

  /** The currency that was requested, not the backend's version of it. */
  mapCurrencyFromGql: ({ coinType, symbol, name }: ExchangeCurrency): ExchangeCurrency => ({
    coinType,
    symbol,
    name,
  }),

  mapFeeInfoFromGql(feeInfo: GqlQuote['feeInfo'], option?: ExchangeQuoteMapperOption): ExchangeFeeInfo {
    const { fee, crossChainFee } = feeInfo;
    const shown = (amount = '') => (isInvalidAmount(amount) ? '' : amount);
    return {
      fee: shown(fee),
      type: feeInfo.type === GqlFeeType.TX_FEE ? ExchangeFeeType.TX_FEE : ExchangeFeeType.PROVIDER,
      crossChainFee: shown(crossChainFee),
      totalFiatFee: ExchangeQuoteMapper.mapTotalFiatFee(feeInfo, option),
    };
  },

  mapTotalFiatFee({ fee, crossChainFee }: GqlQuote['feeInfo'], option?: ExchangeQuoteMapperOption): string {
    return new BigNumber(crossChainFee ?? 0)
      .plus(fee ?? 0)
      .times(option?.feeFiatExchangeRate || 0)
      .toFixed();
  },

  mapExchangeLimit(limit: GqlQuote['exchangeLimit']): ExchangeLimit | undefined {
    return limit
      ? {
          minFromAmount: limit.minFromAmount || undefined,
          maxFromAmount: limit.maxFromAmount,
          hasUnknownMinFromAmount: limit.minFromAmount === '',
        }
      : undefined;
  },

  mapExchangeProviderInfo(
    { provider, providerInfo }: GqlQuote,
    fromAmount: string,
    limit?: ExchangeLimit,
  ): ExchangeProviderInfo {
    return {
      providerKey: provider,
      name: foreignText(providerInfo.name, 30),
      iconUrl: providerInfo.iconUrl ?? '',
      termsUrl: providerInfo.termsUrl ?? '',
      displayCampaignOnGoingTag:
        !!providerInfo.isCampaignOnGoing && !checkLimitAmountError(fromAmount, limit),
    };
  },
};

const QuotesQuery = gql<{ arg: GqlQuotesInput }>`query ($arg: QuotesInputV2!) {
  getQuotesV2(arg: $arg) {
    quoteId
    provider
    providerInfo { name iconUrl termsUrl isCampaignOnGoing }
    toAmount
    feeInfo { fee type crossChainFee }
    exchangeLimit { minFromAmount maxFromAmount }
    slippage
    defaultSlippage
  }
}`;

/** Without fiat values, which are computed where the rates are known. */
export async function fetchQuotes(input: ExchangeQuoteInput): Promise<GqlQuote[]> {
  const query = { query: QuotesQuery, variables: { arg: toGqlQuotesInput(input) } };
  return (await askProviders(query, data => readAnswer(quotesAnswer, data, 'getQuotesV2').getQuotesV2))
    .entries;
}

const RoutesQuery = gql<{
  arg: Omit<GqlQuotesInput, 'routeId'> & { provider: string };
}>`query ($arg: RoutesInput!) {
  getRoutes(arg: $arg) { routeId }
}`;

const ROUTE_PROVIDER = 'SwapKit';

/** The routes that the routing service offers. One of them can be selected when quotes are requested. */
export async function fetchRoutes(input: ExchangeQuoteInput): Promise<string[]> {
  const { routeId: _, ...arg } = toGqlQuotesInput(input);
  const { data } = await getSwapGqlClient().queryDataOrThrow({
    query: RoutesQuery,
    variables: { arg: { provider: ROUTE_PROVIDER, ...arg } },
  });
  return readAnswer(routesAnswer, data, 'getRoutes').getRoutes.map(({ routeId }) => routeId);
}
