import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** A swap order; the swap feature gives it its other fields. */
export type SwapOrder = Record<string, unknown> & {
  orderInfo: { status: string; swapId: string; txId?: string } & Record<string, unknown>;
};

interface ExchangeOrderState {
  /** The orders of one seed, by its digest. */
  ordersMap: Record<string, SwapOrder[]>;
  needRefreshQuoteAfterOrderCompleted: boolean;
}

export const initialState: ExchangeOrderState = { ordersMap: {}, needRefreshQuoteAfterOrderCompleted: false };

export const exchangeOrderSlice = createSlice({
  name: 'exchangeOrder',
  initialState,
  reducers: {
    exchangeOrdersLoaded(state, { payload }: PayloadAction<{ accountDigest: string; orders: SwapOrder[] }>) {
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
