/** The one store. It exists as soon as this file is loaded, so that any code can read and write it. */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import {
  FLUSH,
  PAUSE,
  PERSIST,
  type Persistor,
  PURGE,
  persistStore,
  REGISTER,
  REHYDRATE,
} from 'redux-persist';
import createSagaMiddleware from 'redux-saga';
import { ObjectUtils } from '@/utils/objects';
import { commonReducer } from './common';
import { domainReducer } from './domain';
import { exchangeReducer } from './exchange';
import { createFeatureSaga, rootSaga, type Saga } from './rootSaga';

const RESTORE_TIMEOUT_MS = 30_000;

export const rootReducer = combineReducers({
  common: commonReducer,
  exchange: exchangeReducer,
  domain: domainReducer,
});

export type RootState = ReturnType<typeof rootReducer>;

const sagaMiddleware = createSagaMiddleware();

export const store = configureStore({
  reducer: rootReducer,
  middleware: getDefaultMiddleware =>
    getDefaultMiddleware({
      serializableCheck: { ignoredActions: [FLUSH, REHYDRATE, PAUSE, PERSIST, PURGE, REGISTER] },
    }).concat(sagaMiddleware),
});

sagaMiddleware.run(rootSaga);

/** A feature's requests are served from now on. */
export function runFeatureSagas(sagas: Record<string, Saga>): void {
  sagaMiddleware.run(createFeatureSaga(sagas));
}

export type Store = typeof store;

export function getNullableStore(): Store | undefined {
  return store;
}

export function getStore(): Store {
  return ObjectUtils.checkNotNil(getNullableStore(), 'store is invalid.');
}

let persistor: Persistor | undefined;

export function getPersistor(): Persistor {
  return ObjectUtils.checkNotNil(persistor, 'persistor is invalid.');
}

/** Restores what the last run kept. Rejects when that takes too long; the restore itself then goes on. */
export function initPersistor(timeoutMs = RESTORE_TIMEOUT_MS): Promise<void> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(
      () => reject(new Error(`initPersistor >>> not restored within ${timeoutMs} ms`)),
      timeoutMs,
    );
    persistor = persistStore(store, null, () => {
      console.log('initPersistor callback called');
      clearTimeout(timer);
      resolve();
    });
  });
}
