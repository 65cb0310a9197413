import type { UnknownAction } from '@reduxjs/toolkit';
import { useCallback } from 'react';
import { type TypedUseSelectorHook, useDispatch, useSelector } from 'react-redux';
import type { RootState } from './store';

export const useTypedSelector: TypedUseSelectorHook<RootState> = useSelector;

/** Makes the hook that reads one selector. */
export function readerOf<T>(select: (state: RootState) => T): () => T {
  return () => useTypedSelector(select);
}

/** Makes the hook that gives the function which dispatches one action. */
export function dispatcherOf<Args extends unknown[]>(create: (...args: Args) => UnknownAction) {
  return () => {
    const dispatch = useDispatch();
    return useCallback((...args: Args) => void dispatch(create(...args)), [dispatch]);
  };
}
