import type { UnknownAction } from '@reduxjs/toolkit';
import { all, call, takeLatest } from 'redux-saga/effects';
import { CommonActionTypes, reportToSentry, showLoading, showModal } from './common';
import { ExchangeActionTypes, fetchLocalFiatName, fetchLocalFiatSymbol, setToAddressList } from './exchange';

type Saga = (action: UnknownAction) => unknown;

/** Logs a saga's error, which would otherwise end the root saga and all other requests with it. */
function* serve(saga: Saga, action: UnknownAction) {
  try {
    yield call(saga, action);
  } catch (error) {
    console.error(`rootSaga >>> ${action.type} failed:`, error);
  }
}

/** Actions that cancel a running request. */
const ENDS: Readonly<Record<string, readonly string[]>> = {
  [CommonActionTypes.SHOW_LOADING_REQUESTED]: [CommonActionTypes.DISMISS_LOADING_REQUESTED],
  [ExchangeActionTypes.CREATE_ORDER_REQUESTED]: [
    ExchangeActionTypes.RESET_CHECKOUT_URL,
    ExchangeActionTypes.RESET_ORDER,
  ],
};

/**
 * Starts the saga of each request type. The latest of two requests of one type wins. Features that are loaded late
 * bring their own.
 */
export function* serveRequests(sagas: Record<string, Saga>) {
  yield all(
    Object.entries(sagas).map(([type, saga]) =>
      takeLatest([type, ...(ENDS[type] ?? [])], function* (action: UnknownAction) {
        if (action.type === type) yield call(serve, saga, action);
      }),
    ),
  );
}

/** The requests that code outside of screens makes. */
export function* rootSaga() {
  yield call(serveRequests, {
    [CommonActionTypes.SHOW_LOADING_REQUESTED]: showLoading,
    [CommonActionTypes.SHOW_MODAL_REQUESTED]: showModal,
    [CommonActionTypes.CONVERT_AND_REPORT_TO_SENTRY]: reportToSentry,
    [ExchangeActionTypes.SET_TO_ADDRESS_LIST_REQUESTED]: setToAddressList,
    [ExchangeActionTypes.FETCH_LOCAL_FIAT_SYMBOL_REQUESTED]: fetchLocalFiatSymbol,
    [ExchangeActionTypes.FETCH_LOCAL_FIAT_NAME_REQUESTED]: fetchLocalFiatName,
  });
}
