import type { UnknownAction } from '@reduxjs/toolkit';
import { all, call, takeLatest } from 'redux-saga/effects';
import { CommonActionTypes, reportToSentry, showLoading, showModal } from './common';
import { ExchangeActionTypes } from './exchange';

type Saga = (action: UnknownAction) => unknown;

/** Catches a saga's error, which would otherwise stop the root saga and all other requests. */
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
  // Whoever has left the form isn't told that it couldn't be opened.
  [ExchangeActionTypes.INITIAL_BUY_COIN_REQUESTED]: [ExchangeActionTypes.RESET_EXCHANGE_AMOUNTS],
  [ExchangeActionTypes.GET_FIAT_LIST_REQUESTED]: [ExchangeActionTypes.RESET_EXCHANGE_AMOUNTS],
  [ExchangeActionTypes.CREATE_ORDER_REQUESTED]: [
    ExchangeActionTypes.RESET_CHECKOUT_URL,
    ExchangeActionTypes.RESET_ORDER,
  ],
};

/**
 * Starts a saga for each type of request. A new request of the same type replaces the running one. Features that are
 * loaded later add their own sagas.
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

/** Requests made by code outside of screens. */
export function* rootSaga() {
  yield call(serveRequests, {
    [CommonActionTypes.SHOW_LOADING_REQUESTED]: showLoading,
    [CommonActionTypes.SHOW_MODAL_REQUESTED]: showModal,
    [CommonActionTypes.CONVERT_AND_REPORT_TO_SENTRY]: reportToSentry,
  });
}
