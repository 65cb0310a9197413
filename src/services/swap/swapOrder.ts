/** Creates an order from a quote. The provider returns the transaction that pays it. */

import * as v from 'valibot';
import { gql } from '@/services/backend/gql';
import { getSwapGqlClient } from '@/services/backend/gqlClient';
import { foreignText } from '@/utils/foreignText';
import { ObjectUtils } from '@/utils/objects';
import { amount, id, maybe, name, type Read, readAnswer } from '@/utils/schema';
import type { ExchangeCurrency } from './currencies';
import { ExchangeQuoteMapper } from './quoteRequests';
import type { ExchangeQuote, ExchangeRateType } from './quotes';

export interface ExchangeTransaction {
  from: string;
  /** The recipient of the amount. */
  to: string;
  /** In the chain's smallest unit. */
  value: string;
  gas?: string;
  gasPrice?: string;
  /** Call data on EVM chains, a whole transaction on Solana; absent for a plain transfer. */
  data?: string;
}

export interface ExchangeSwapInfo {
  providerOrderId?: string;
  provider: string;
  fromCurrency: ExchangeCurrency;
  toCurrency: ExchangeCurrency;
  fromAmount: string;
  toAmount: string;
  transaction: ExchangeTransaction;
  /** The memo or tag that identifies the payment. Without it, the payment is lost. */
  payinExtraId?: string;
}

const gqlSwap = v.object({
  orderId: maybe(id),
  providerInfo: v.object({ name }),
  fromAmount: v.fallback(amount, ''),
  toAmount: v.fallback(amount, ''),
  /** Everything that is signed must be readable. A plain transfer only needs its recipient. */
  tx: v.object({
    from: v.nullish(v.string(), ''),
    to: v.string(),
    value: v.nullish(v.string(), '0'),
    gasPrice: maybe(id),
    gas: maybe(id),
    data: v.nullish(v.string()),
  }),
  payinExtraId: v.nullish(
    v.pipe(
      v.union([v.string(), v.number()]),
      v.transform(text => String(text)),
    ),
  ),
});
type GqlSwap = Read<typeof gqlSwap>;

const swapAnswer = v.object({ getSwapV2: v.nullish(gqlSwap) });

export const ExchangeSwapMapper = {
  fromGql: (
    swap: GqlSwap,
    fromCurrency: ExchangeCurrency,
    toCurrency: ExchangeCurrency,
  ): ExchangeSwapInfo => ({
    providerOrderId: swap.orderId,
    provider: foreignText(swap.providerInfo.name, 30),
    fromCurrency: ExchangeQuoteMapper.mapCurrencyFromGql(fromCurrency),
    toCurrency: ExchangeQuoteMapper.mapCurrencyFromGql(toCurrency),
    fromAmount: swap.fromAmount,
    toAmount: swap.toAmount,
    transaction: ExchangeSwapMapper.mapTransactionFromGql(swap.tx),
    payinExtraId: swap.payinExtraId || undefined,
  }),

  mapTransactionFromGql: ({ from, to, value, gas, gasPrice, data }: GqlSwap['tx']): ExchangeTransaction => ({
    from,
    to,
    value,
    gas: gas ?? undefined,
    gasPrice: gasPrice ?? undefined,
    data: data || undefined,
  }),
};

const SwapQuery = gql<{ arg: { quoteId: string } }>`query ($arg: SwapInputV2!) {
  getSwapV2(arg: $arg) {
    orderId
    provider
    providerInfo { name }
    from { symbol name tokenAddress network }
    to { symbol name tokenAddress network }
    fromAmount
    toAmount
    tx { from to value gasPrice gas data }
    payinExtraId
  }
}`;

/** The amount, addresses and slippage are those of the quote. */
export async function createSwapOrder(quote: ExchangeQuote): Promise<ExchangeSwapInfo> {
  const { quoteId, fromCurrency, toCurrency } = quote;
  const { data } = await getSwapGqlClient().queryDataOrThrow({
    query: SwapQuery,
    variables: { arg: { quoteId } },
  });
  const { getSwapV2 } = readAnswer(swapAnswer, data, 'getSwapV2');
  if (!getSwapV2) throw new Error(`fetch swapInfo error = no order, input = ${quoteId}`);
  return ExchangeSwapMapper.fromGql(getSwapV2, fromCurrency, toCurrency);
}

export interface ExchangeOrderCoin extends ExchangeCurrency {
  icon: string;
  decimal: string;
}

/** The data about an order for the swap backend and for tracking. */
export interface ExchangeOrderInfo {
  provider: string;
  quoteId: string;
  providerOrderId: string;
  providerAddress: string;
  fromAmount: string;
  /** The amount in the quote, and in the order. */
  toAmount: string;
  swapToAmount: string;
  fromAddresses: string[];
  toAddress: string;
  fromCurrency: ExchangeOrderCoin;
  toCurrency: ExchangeOrderCoin;
  rateType: ExchangeRateType;
  slippage: string;
  vendorOrderId?: string;
  memoOrTag?: string;
}

export interface OrderedSwap {
  swapInfo: ExchangeSwapInfo;
  quote: ExchangeQuote;
  fromAddresses: readonly { address: string }[];
  toAddress: string;
  fromDecimals: string;
  toDecimals: string;
  rateType: ExchangeRateType;
}

export const mapCurrencyToCoin = (
  { name, symbol, coinType }: ExchangeCurrency,
  decimal: string,
): ExchangeOrderCoin => ({ name, symbol, coinType, icon: symbol.toLowerCase(), decimal });

export const ExchangeOrderInfoMapper = {
  fromExchangeDomainData(order: OrderedSwap): ExchangeOrderInfo {
    const need = <Name extends keyof OrderedSwap>(name: Name, end = '.') =>
      ObjectUtils.checkNotNil(order[name] || undefined, `ExchangeOrderInfoMapper ${name} not found${end}`);
    const swapInfo = need('swapInfo');
    const quote = need('quote');
    const fromAddresses = need('fromAddresses', '');
    return {
      provider: quote.providerInfo.providerKey,
      quoteId: quote.quoteId,
      providerOrderId: swapInfo.providerOrderId ?? '',
      providerAddress: swapInfo.transaction.to,
      fromAmount: swapInfo.fromAmount,
      toAmount: quote.toAmount,
      swapToAmount: swapInfo.toAmount,
      fromAddresses: fromAddresses.map(({ address }) => address),
      toAddress: need('toAddress'),
      fromCurrency: mapCurrencyToCoin(swapInfo.fromCurrency, order.fromDecimals),
      toCurrency: mapCurrencyToCoin(swapInfo.toCurrency, order.toDecimals),
      rateType: need('rateType'),
      slippage: quote.slippage ?? '',
      vendorOrderId: swapInfo.providerOrderId,
      memoOrTag: swapInfo.payinExtraId,
    };
  },
};
