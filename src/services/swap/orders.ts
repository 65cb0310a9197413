/** A wallet's orders, from the swap backend. */

import * as v from 'valibot';
import { gql } from '@/services/backend/gql';
import { getSwapGqlClient } from '@/services/backend/gqlClient';
import { type ExchangeOrder, OrderStatus } from '@/state/exchangeOrder';
import { foreignText } from '@/utils/foreignText';
import {
  amount,
  coinType,
  figure,
  id,
  listOf,
  maybe,
  name,
  type Read,
  readAnswer,
  webLink,
} from '@/utils/schema';

const gqlOrderSide = v.object({
  symbol: v.fallback(name, ''),
  value: v.fallback(amount, ''),
  network: v.fallback(v.string(), ''),
  address: v.fallback(listOf('addresses of an order', v.string()), []),
  coinType,
});
type GqlOrderSide = Read<typeof gqlOrderSide>;

/**
 * Incomplete orders are shown too: money is on its way, and people need to find the order and the provider's support.
 */
const gqlSwapOrder = v.object({
  id,
  pay: gqlOrderSide,
  receive: gqlOrderSide,
  txHash: maybe(v.string()),
  vendorOrderId: maybe(id),
  slippage: maybe(amount),
  timestamp: figure,
  status: maybe(v.string()),
  providerInfo: v.fallback(v.object({ name }), { name: '' }),
  serviceUrl: maybe(webLink),
});
export type GqlSwapOrder = Read<typeof gqlSwapOrder>;

const orderListAnswer = v.object({ getSwapOrderList: v.fallback(listOf('orders', gqlSwapOrder), []) });
const oneOrderAnswer = v.object({ getSwapOrder: v.nullish(gqlSwapOrder) });

export const ExchangeOrderMapper = {
  fromGql: (orders: readonly GqlSwapOrder[]): ExchangeOrder[] =>
    orders.map(ExchangeOrderMapper.mapExchangeOrder),

  mapExchangeOrder: (order: GqlSwapOrder): ExchangeOrder => ({
    fromCurrency: ExchangeOrderMapper.mapCurrency(order.pay),
    toCurrency: ExchangeOrderMapper.mapCurrency(order.receive),
    orderInfo: ExchangeOrderMapper.mapOrderInfo(order),
  }),

  mapCurrency: ({ coinType, symbol, network }: GqlOrderSide): ExchangeOrder['fromCurrency'] => ({
    coinType,
    symbol: foreignText(symbol, 20),
    network,
  }),

  mapOrderInfo: ({ id, pay, receive, ...order }: GqlSwapOrder): ExchangeOrder['orderInfo'] => ({
    fromAddress: pay.address[0] ?? '',
    toAddress: receive.address[0] ?? '',
    fromAmount: pay.value,
    toAmount: receive.value,
    txId: order.txHash ?? '',
    timestamp: order.timestamp,
    slippage: ExchangeOrderMapper.mapSlippage(order.slippage),
    status: ExchangeOrderMapper.mapStatus(order.status),
    provider: foreignText(order.providerInfo.name, 30),
    swapId: id,
    vendorOrderId: order.vendorOrderId ?? '',
    customerServiceUrl: order.serviceUrl ?? '',
  }),

  mapSlippage: (slippage?: string | null): string | undefined => slippage || undefined,

  mapStatus: (status?: string): OrderStatus | undefined =>
    Object.values(OrderStatus).find(known => known === status),
};

const ORDER = `{
  id
  pay { symbol value tokenAddress network address coinType }
  receive { symbol value tokenAddress network address coinType }
  txHash
  vendorOrderId
  slippage
  timestamp
  status
  providerInfo { name iconUrl termsUrl }
  serviceUrl
}`;

export const ORDER_LIST = gql<{
  arg: string;
}>`query ($arg: String!) { getSwapOrderList(arg: $arg) ${ORDER} }`;

export const ONE_ORDER = gql<{ arg: string }>`query ($arg: String!) { getSwapOrder(arg: $arg) ${ORDER} }`;

export async function fetchOrders(accountDigest: string): Promise<ExchangeOrder[]> {
  const { data } = await getSwapGqlClient().queryDataOrThrow({
    query: ORDER_LIST,
    variables: { arg: accountDigest },
  });
  return ExchangeOrderMapper.fromGql(readAnswer(orderListAnswer, data, 'getSwapOrderList').getSwapOrderList);
}

export class SwapOrderNotFoundError extends Error {
  override readonly name = 'SwapOrderNotFoundError';
}

export async function fetchOrder(swapId: string): Promise<ExchangeOrder> {
  const { data } = await getSwapGqlClient().queryDataOrThrow({
    query: ONE_ORDER,
    variables: { arg: swapId },
  });
  const { getSwapOrder } = readAnswer(oneOrderAnswer, data, 'getSwapOrder');
  if (!getSwapOrder)
    throw new SwapOrderNotFoundError(`useOrderDetailUseCase: swap order not found. swapId=${swapId}`);
  return ExchangeOrderMapper.mapExchangeOrder(getSwapOrder);
}
