import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { coinType, figure, listOf, maybe, type Read, recordOf } from '@/utils/schema';
import { dispatcherOf, fieldsOf, readerOf, useTypedSelector } from './hooks';
import type { RootState } from './store';

export enum OrderStatus {
  InProgress = 'InProgress',
  /** The person has to do something: mostly, to turn to the provider. */
  Pending = 'Pending',
  Completed = 'Completed',
  Failed = 'Failed',
}

const orderCurrency = v.object({ coinType, symbol: v.string(), network: v.string() });

/** An order of a swap, as the swap backend keeps it. */
const exchangeOrder = v.object({
  fromCurrency: orderCurrency,
  toCurrency: orderCurrency,
  orderInfo: v.object({
    fromAddress: v.string(),
    toAddress: v.string(),
    fromAmount: v.string(),
    toAmount: v.string(),
    /** Of the payment. */
    txId: v.string(),
    /** Seconds since 1970. */
    timestamp: figure,
    slippage: maybe(v.string()),
    /** Absent for one that this application doesn't know. */
    status: maybe(v.enum(OrderStatus)),
    provider: v.string(),
    swapId: v.string(),
    vendorOrderId: v.string(),
    customerServiceUrl: v.string(),
  }),
});
export type ExchangeOrder = Read<typeof exchangeOrder>;

/** What of the slice came from outside, for when it is restored. */
export const exchangeOrderAnswers = {
  ordersMap: recordOf('stored orders', listOf('stored orders', exchangeOrder)),
};

interface ExchangeOrderState {
  /** The orders of one seed, by its digest. */
  ordersMap: Record<string, ExchangeOrder[]>;
  /** From the payment of an order until the form that it was made with has begun anew. */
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

/** Whether one of them waits for the person. */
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

/** Of any wallet. */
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
