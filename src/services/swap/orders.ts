/** The orders of a wallet, as the swap backend keeps them. */
import type { CoinType } from '@/coins/coinType.table';
import { type GqlDocument, gql } from '@/services/backend/gql';
import { getSwapGqlClient } from '@/services/backend/gqlClient';
import { readForeignAmount } from '@/utils/amounts';
import { foreignText } from '@/utils/foreignText';

export enum OrderStatus {
  InProgress = 'InProgress',
  /** The person has to do something: mostly, to turn to the provider. */
  Pending = 'Pending',
  Completed = 'Completed',
  Failed = 'Failed',
}

interface OrderCurrency {
  coinType: CoinType;
  symbol: string;
  network: string;
}

export interface ExchangeOrder {
  fromCurrency: OrderCurrency;
  toCurrency: OrderCurrency;
  orderInfo: {
    fromAddress: string;
    toAddress: string;
    fromAmount: string;
    toAmount: string;
    /** Of the payment. */
    txId: string;
    /** Seconds since 1970. */
    timestamp: number;
    slippage?: string;
    /** Absent for one that this application doesn't know. */
    status?: OrderStatus;
    provider: string;
    swapId: string;
    vendorOrderId: string;
    customerServiceUrl: string;
  };
}

interface GqlOrderSide {
  symbol: string;
  value: string;
  network: string;
  address: string[];
  coinType: CoinType;
}

export interface GqlSwapOrder {
  id: string;
  pay: GqlOrderSide;
  receive: GqlOrderSide;
  txHash?: string | null;
  vendorOrderId?: string | null;
  slippage?: string | null;
  timestamp: number;
  status: string;
  providerInfo: { name: string };
  serviceUrl?: string | null;
}

export const ExchangeOrderMapper = {
  fromGql: (orders: readonly GqlSwapOrder[]): ExchangeOrder[] =>
    orders.map(ExchangeOrderMapper.mapExchangeOrder),

  mapExchangeOrder: (order: GqlSwapOrder): ExchangeOrder => ({
    fromCurrency: ExchangeOrderMapper.mapCurrency(order.pay),
    toCurrency: ExchangeOrderMapper.mapCurrency(order.receive),
    orderInfo: ExchangeOrderMapper.mapOrderInfo(order),
  }),

  mapCurrency: ({ coinType, symbol, network }: GqlOrderSide): OrderCurrency => ({
    coinType,
    symbol: foreignText(symbol, 20),
    network,
  }),

  mapOrderInfo: ({ id, pay, receive, ...order }: GqlSwapOrder): ExchangeOrder['orderInfo'] => ({
    fromAddress: pay.address[0] ?? '',
    toAddress: receive.address[0] ?? '',
    fromAmount: readForeignAmount(pay.value) ?? '',
    toAmount: readForeignAmount(receive.value) ?? '',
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

  mapStatus: (status: string): OrderStatus | undefined =>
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

export const ORDER_LIST: GqlDocument<{ getSwapOrderList?: GqlSwapOrder[] | null }, { arg: string }> =
  gql`query ($arg: String!) { getSwapOrderList(arg: $arg) ${ORDER} }`;

export const ONE_ORDER: GqlDocument<{ getSwapOrder?: GqlSwapOrder | null }, { arg: string }> =
  gql`query ($arg: String!) { getSwapOrder(arg: $arg) ${ORDER} }`;

export async function fetchOrders(accountDigest: string): Promise<ExchangeOrder[]> {
  const { data } = await getSwapGqlClient().queryDataOrThrow({
    query: ORDER_LIST,
    variables: { arg: accountDigest },
  });
  return ExchangeOrderMapper.fromGql(data.getSwapOrderList ?? []);
}

export class SwapOrderNotFoundError extends Error {
  override readonly name = 'SwapOrderNotFoundError';
}

export async function fetchOrder(swapId: string): Promise<ExchangeOrder> {
  const { data } = await getSwapGqlClient().queryDataOrThrow({
    query: ONE_ORDER,
    variables: { arg: swapId },
  });
  if (!data.getSwapOrder)
    throw new SwapOrderNotFoundError(`useOrderDetailUseCase: swap order not found. swapId=${swapId}`);
  return ExchangeOrderMapper.mapExchangeOrder(data.getSwapOrder);
}
