import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { maskPairingUri } from '@/utils/maskUrl';
import { ObjectUtils } from '@/utils/objects';
import type { RouteName } from '@/utils/routeName.table';
import { dispatcherOf, fieldsOf, readerOf, selectDomainState } from './hooks';
import type { RootState } from './store';

export interface RouteRecord {
  routeName: RouteName;
  /** Plain data without secrets: see `recordableParams`. */
  params?: Record<string, unknown>;
}

export interface RouteState {
  currentRoute?: RouteRecord;
  previousRoute?: RouteRecord;
}

export const initialState: RouteState = {};

/** Parameters that only their screen may see. */
const SECRETS = new Set(['password', 'createdPassword', 'newPassword', 'mnemonic', 'seedsHex', 'backupData']);

/** A route's parameters for the store and for tracking, without functions and secrets. */
export function recordableParams(params: object | undefined): Record<string, unknown> | undefined {
  if (!params) return undefined;
  const plain = Object.entries(ObjectUtils.removeFunction(params));
  return Object.fromEntries(
    plain
      .filter(([name]) => !SECRETS.has(name))
      .map(([name, value]) => [name, name === 'deeplinkUri' ? maskPairingUri(String(value)) : value]),
  );
}

const routeSlice = createSlice({
  name: 'route',
  initialState,
  reducers: {
    routeChanged(state, { payload }: PayloadAction<RouteState>) {
      const isSame =
        state.currentRoute?.routeName === payload.currentRoute?.routeName &&
        state.previousRoute?.routeName === payload.previousRoute?.routeName;
      return isSame ? state : { currentRoute: payload.currentRoute, previousRoute: payload.previousRoute };
    },
    /** Opening the same screen with other parameters doesn't count as a change. */
    routeNavigated(state, { payload }: PayloadAction<RouteRecord>) {
      if (state.currentRoute?.routeName === payload.routeName) return state;
      return { currentRoute: payload, previousRoute: state.currentRoute };
    },
    routeCleared: state => (state.currentRoute || state.previousRoute ? {} : state),
  },
});

export const routeActions = routeSlice.actions;
export const routeReducer = routeSlice.reducer;

export const getRouteState = (state: RootState): RouteState => selectDomainState(state).route;

const field = fieldsOf('route');

export const useRouteState = readerOf(getRouteState);
export const useCurrentRoute = readerOf(field('currentRoute'));
export const usePreviousRoute = readerOf(field('previousRoute'));

/**
 * Runs each time this route becomes the current one, with the name of the route before. Not when the screen gets the focus:
 * that comes earlier, and the route before is still the one before that.
 */
export function useRouteShownEffect(
  routeName: RouteName,
  onShown: (fromRouteName: RouteName | undefined) => void,
): void {
  const isShown = useCurrentRoute()?.routeName === routeName;
  const latest = useLatestRef({ onShown, fromRouteName: usePreviousRoute()?.routeName });
  useEffect(() => {
    if (isShown) latest.current.onShown(latest.current.fromRouteName);
  }, [isShown, latest]);
}

export const useDispatchRouteChanged = dispatcherOf(routeActions.routeChanged);
export const useDispatchRouteNavigated = dispatcherOf(routeActions.routeNavigated);
export const useDispatchRouteCleared = dispatcherOf(routeActions.routeCleared);
