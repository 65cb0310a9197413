/** The store. Created when this file is loaded, so that all code can use it. */
import { combineReducers, configureStore, isPlain } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { ObjectUtils } from '@/utils/objects';
import { timeout } from '@/utils/timeout';
import { commonReducer, initialState as commonState } from './common';
import { domainReducer, keptSlices } from './domain';
import { exchangeReducer, initialState as exchangeState } from './exchange';
import { flowActions } from './flow';
import { createPersistor, type Persistor } from './persistor';
import { rootSaga } from './rootSaga';
import { initialState as routeState } from './route';

const RESTORE_TIMEOUT_MS = 30_000;

export const rootReducer = combineReducers({
  common: commonReducer,
  exchange: exchangeReducer,
  domain: domainReducer,
});

export type RootState = ReturnType<typeof rootReducer>;

/** Initial states that other code may rely on. */
export const initialStates = {
  common: { ...commonState },
  exchange: { ...exchangeState },
  domain: { route: { ...routeState } },
};

const sagaMiddleware = createSagaMiddleware();

export const store = configureStore({
  reducer: rootReducer,
  middleware: getDefaultMiddleware =>
    getDefaultMiddleware({
      serializableCheck: {
        // Modals contain callbacks, and failed requests contain errors. Neither is ever saved.
        isSerializable: (value: unknown) =>
          isPlain(value) || typeof value === 'function' || value instanceof Error,
      },
    }).concat(sagaMiddleware),
});

sagaMiddleware.run(rootSaga);

/** For sagas of features that are loaded later. */
export const runSaga = sagaMiddleware.run;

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

/** Restores the saved slices. Rejects if a record is unreadable, or if it takes too long; restoring then continues. */
export async function initPersistor(timeoutMs = RESTORE_TIMEOUT_MS): Promise<void> {
  persistor = createPersistor(
    store,
    () => store.getState().domain,
    keptSlices,
    (slice, error) => {
      console.error(`persistor >>> ${slice} was not saved:`, error);
      if (!keptSlices[slice]?.isCache) store.dispatch(flowActions.saveFailedAlertShown());
    },
  );
  const failure = new Error(`initPersistor >>> not restored within ${timeoutMs} ms`);
  await timeout(persistor.isRestored, timeoutMs, failure);
  console.log('initPersistor callback called');
}
