/** An order at a provider: made from a quote, and paid by a transaction that the provider names. */
import { type GqlDocument, gql } from '@/services/backend/gql';
import { getSwapGqlClient } from '@/services/backend/gqlClient';
import { readForeignAmount } from '@/utils/amounts';
import { foreignText } from '@/utils/foreignText';
import { ObjectUtils } from '@/utils/objects';
import type { ExchangeCurrency } from './currencies';
import { type ExchangeQuote, ExchangeQuoteMapper, type ExchangeRateType } from './quotes';

export interface ExchangeTransaction {
  from: string;
  /** Where the amount goes. */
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
  /** The memo or tag without which nobody can tell whose payment it is. */
  payinExtraId?: string;
}

interface GqlSwap {
  orderId?: string | null;
  providerInfo: { name: string };
  fromAmount: string;
  toAmount: string;
  tx: {
    from: string;
    to: string;
    value: string;
    gasPrice?: string | null;
    gas?: string | null;
    data?: string | null;
  };
  payinExtraId?: string | null;
}

export const ExchangeSwapMapper = {
  fromGql: (
    swap: GqlSwap,
    fromCurrency: ExchangeCurrency,
    toCurrency: ExchangeCurrency,
  ): ExchangeSwapInfo => ({
    providerOrderId: swap.orderId ?? undefined,
    provider: foreignText(swap.providerInfo.name, 30),
    fromCurrency: ExchangeQuoteMapper.mapCurrencyFromGql(fromCurrency),
    toCurrency: ExchangeQuoteMapper.mapCurrencyFromGql(toCurrency),
    fromAmount: readForeignAmount(swap.fromAmount) ?? '',
    toAmount: readForeignAmount(swap.toAmount) ?? '',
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

const SwapQuery: GqlDocument<{ getSwapV2?: GqlSwap | null }, { arg: { quoteId: string } }> =
  gql`query ($arg: SwapInputV2!) {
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

/** The order gets the amount, the addresses and the slippage that its quote was asked for with. */
export async function createSwapOrder(quote: ExchangeQuote): Promise<ExchangeSwapInfo> {
  const { quoteId, fromCurrency, toCurrency } = quote;
  const { data } = await getSwapGqlClient().queryDataOrThrow({
    query: SwapQuery,
    variables: { arg: { quoteId } },
  });
  if (!data.getSwapV2) throw new Error(`fetch swapInfo error = no order, input = ${quoteId}`);
  return ExchangeSwapMapper.fromGql(data.getSwapV2, fromCurrency, toCurrency);
}

export interface ExchangeOrderCoin extends ExchangeCurrency {
  icon: string;
  decimal: string;
}

/** What the swap backend and tracking are told of an order. */
export interface ExchangeOrderInfo {
  provider: string;
  quoteId: string;
  providerOrderId: string;
  providerAddress: string;
  fromAmount: string;
  /** As the quote had it, and as the order has it. */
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
