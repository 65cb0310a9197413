/** The one store. It exists as soon as this file is loaded, so that any code can read and write it. */
import { combineReducers, configureStore, isPlain, type Middleware } from '@reduxjs/toolkit';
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
import { commonReducer, initialState as commonState } from './common';
import { domainReducer } from './domain';
import { exchangeReducer, initialState as exchangeState } from './exchange';
import { rootSaga, type Saga, serveRequests } from './rootSaga';
import { initialState as routeState } from './route';

const RESTORE_TIMEOUT_MS = 30_000;

export const rootReducer = combineReducers({
  common: commonReducer,
  exchange: exchangeReducer,
  domain: domainReducer,
});

export type RootState = ReturnType<typeof rootReducer>;

/** Where everything begins, as far as code outside of the features may rely on it. */
export const initialStates = {
  common: { ...commonState },
  exchange: { ...exchangeState },
  domain: { route: { ...routeState } },
};

const sagaMiddleware = createSagaMiddleware();

let restoreError: unknown;

/** A slice whose record could not be read never counts as restored, so nothing is written over that record. */
const keepUnreadRecords: Middleware = () => next => action => {
  const { type, err } = action as { type: string; err?: unknown };
  if (type !== REHYDRATE || !err) return next(action);
  restoreError ??= err;
  return action;
};

export const store = configureStore({
  reducer: rootReducer,
  middleware: getDefaultMiddleware =>
    getDefaultMiddleware({
      serializableCheck: {
        ignoredActions: [FLUSH, REHYDRATE, PAUSE, PERSIST, PURGE, REGISTER],
        // Modals bring their callbacks, failures their errors. Neither is ever kept over a restart.
        isSerializable: (value: unknown) =>
          isPlain(value) || typeof value === 'function' || value instanceof Error,
      },
    }).concat(keepUnreadRecords, sagaMiddleware),
});

sagaMiddleware.run(rootSaga);

/** A feature's requests are served from now on. */
export function runFeatureSagas(sagas: Record<string, Saga>): void {
  sagaMiddleware.run(serveRequests, sagas);
}

export type Store = typeof store;

export { useDispatch, useSelector } from 'react-redux';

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

/**
 * Restores what the last run kept. Rejects when a record cannot be read, and when it takes too long; the restore itself
 * then goes on.
 */
export function initPersistor(timeoutMs = RESTORE_TIMEOUT_MS): Promise<void> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(
      () => reject(new Error(`initPersistor >>> not restored within ${timeoutMs} ms`)),
      timeoutMs,
    );
    persistor = persistStore(store, null, () => {
      console.log('initPersistor callback called');
      clearTimeout(timer);
      if (restoreError) reject(restoreError);
      else resolve();
    });
  });
}
