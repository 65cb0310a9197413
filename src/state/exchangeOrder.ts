import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { coinType, figure, listOf, maybe, type Read, recordOf } from '@/utils/schema';
import { dispatcherOf, fieldsOf, readerOf, useTypedSelector } from './hooks';
import type { RootState } from './store';

export enum OrderStatus {
  InProgress = 'InProgress',
  /** The user has to do something, usually contact the provider. */
  Pending = 'Pending',
  Completed = 'Completed',
  Failed = 'Failed',
}

const orderCurrency = v.object({ coinType, symbol: v.string(), network: v.string() });

/** A swap order, as stored by the swap backend. */
const exchangeOrder = v.object({
  fromCurrency: orderCurrency,
  toCurrency: orderCurrency,
  orderInfo: v.object({
    fromAddress: v.string(),
    toAddress: v.string(),
    fromAmount: v.string(),
    toAmount: v.string(),
    /** The transaction that paid the order. */
    txId: v.string(),
    /** Seconds since 1970. */
    timestamp: figure,
    slippage: maybe(v.string()),
    /** Absent for a status that this version doesn't know. */
    status: maybe(v.enum(OrderStatus)),
    provider: v.string(),
    swapId: v.string(),
    vendorOrderId: v.string(),
    customerServiceUrl: v.string(),
  }),
});
export type ExchangeOrder = Read<typeof exchangeOrder>;

/** "ETH → BTC". */
export const toPairText = ({ fromCurrency, toCurrency }: ExchangeOrder): string =>
  `${fromCurrency.symbol} → ${toCurrency.symbol}`;

/** Schemas for fields that came from a service. They are checked again when the slice is restored. */
export const exchangeOrderAnswers = {
  ordersMap: recordOf('stored orders', listOf('stored orders', exchangeOrder)),
};

interface ExchangeOrderState {
  /** The orders of each wallet, by the digest of its seed. */
  ordersMap: Record<string, ExchangeOrder[]>;
  /** Set when an order was paid, until the form is reset. */
  needRefreshQuoteAfterOrderCompleted: boolean;
}

export const initialState: ExchangeOrderState = { ordersMap: {}, needRefreshQuoteAfterOrderCompleted: false };

const exchangeOrderSlice = createSlice({
  name: 'exchangeOrder',
  initialState,
  reducers: {
    exchangeOrdersLoaded(
      state,
      { payload }: PayloadAction<{ accountDigest: string; orders: ExchangeOrder[] }>,
    ) {
      state.ordersMap = { ...state.ordersMap, [payload.accountDigest]: payload.orders };
    },
    /** @param payload the digest of the orders' wallet */
    exchangeOrdersForgotten(state, { payload }: PayloadAction<string>) {
      delete state.ordersMap[payload];
    },
    orderCompleted(state) {
      state.needRefreshQuoteAfterOrderCompleted = true;
    },
    quoteRefreshed(state) {
      state.needRefreshQuoteAfterOrderCompleted = false;
    },
  },
});

export const exchangeOrderActions = exchangeOrderSlice.actions;
export const exchangeOrderReducer = exchangeOrderSlice.reducer;

const field = fieldsOf('exchangeOrder');
const selectOrdersMap = field('ordersMap');
export const selectNeedRefreshQuote = field('needRefreshQuoteAfterOrderCompleted');

const NONE: ExchangeOrder[] = [];

export const selectExchangeOrders = (state: RootState, accountDigest: string): ExchangeOrder[] =>
  selectOrdersMap(state)[accountDigest] ?? NONE;

/** Also if there are none. */
export const selectAreOrdersKnown = (state: RootState, accountDigest: string): boolean =>
  !!selectOrdersMap(state)[accountDigest];

/** Whether an order needs the user. */
export const selectHasPendingOrders = createSelector(selectExchangeOrders, orders =>
  orders.some(({ orderInfo }) => orderInfo.status === 'Pending'),
);

type OrderInfo = ExchangeOrder['orderInfo'];

const findBy =
  (name: 'swapId' | 'txId') =>
  (state: RootState, id: OrderInfo[typeof name]): ExchangeOrder | undefined =>
    id
      ? Object.values(selectOrdersMap(state))
          .flat()
          .find(({ orderInfo }) => orderInfo[name] === id)
      : undefined;

/** Searches the orders of all wallets. */
export const selectExchangeOrderBySwapId = findBy('swapId');
export const selectExchangeOrderByTxId = findBy('txId');

export const useExchangeOrders = (accountDigest: string): ExchangeOrder[] =>
  useTypedSelector(state => selectExchangeOrders(state, accountDigest));
export const useHasPendingOrders = (accountDigest: string): boolean =>
  useTypedSelector(state => selectHasPendingOrders(state, accountDigest));
export const useExchangeOrderBySwapId = (swapId: string): ExchangeOrder | undefined =>
  useTypedSelector(state => selectExchangeOrderBySwapId(state, swapId));
export const useExchangeOrderByTxId = (txId: string): ExchangeOrder | undefined =>
  useTypedSelector(state => selectExchangeOrderByTxId(state, txId));
export const useNeedRefershQuote = readerOf(selectNeedRefreshQuote);

export const useDispatchExchangeOrdersLoaded = dispatcherOf(exchangeOrderActions.exchangeOrdersLoaded);
export const useDispatchOrderCompleted = dispatcherOf(exchangeOrderActions.orderCompleted);
export const useDispatchQuoteRefreshed = dispatcherOf(exchangeOrderActions.quoteRefreshed);
