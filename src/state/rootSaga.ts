import type { UnknownAction } from '@reduxjs/toolkit';
import { all, call, spawn, takeLatest } from 'redux-saga/effects';
import { CommonActionTypes, reportToSentry, showLoading, showModal } from './common';

export type Saga = (action: UnknownAction) => unknown;

/** Who serves which request. Of two requests of one type, the latest wins. */
const sagas = new Map<string, Saga>([
  [CommonActionTypes.SHOW_LOADING_REQUESTED, showLoading],
  [CommonActionTypes.SHOW_MODAL_REQUESTED, showModal],
  [CommonActionTypes.CONVERT_AND_REPORT_TO_SENTRY, reportToSentry],
]);

/** A failed request is noted and stops nobody else's. */
function* serve(saga: Saga, action: UnknownAction) {
  try {
    yield call(saga, action);
  } catch (error) {
    console.error(`rootSaga >>> ${action.type} failed:`, error);
  }
}

function* watch(type: string, saga: Saga) {
  yield takeLatest(type, serve, saga);
}

export function* rootSaga() {
  yield all([...sagas].map(([type, saga]) => spawn(watch, type, saga)));
}

/** How a feature brings the sagas of its own requests. */
export function createFeatureSaga(featureSagas: Record<string, Saga>) {
  return function* featureSaga() {
    yield all(Object.entries(featureSagas).map(([type, saga]) => spawn(watch, type, saga)));
  };
}
