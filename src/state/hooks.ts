/**
 * The helpers that all slices are built with: selectors of their fields, hooks that read them, hooks that change
 * them. A slice offers all of its fields in this way, also those that no screen reads today.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { createContext, use, useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from './store';

type DomainState = RootState['domain'];

/** One slice for each feature. */
export const selectDomainState = (state: RootState): DomainState => state.domain;

/** Makes the maker of a slice's selectors: one for each field, by its name. */
export function fieldsOf<S extends keyof DomainState>(slice: S) {
  return <F extends keyof DomainState[S]>(field: F) =>
    (state: RootState): DomainState[S][F] =>
      selectDomainState(state)[slice][field];
}

/** The card that the screens are drawn for (see `CardChange`); null outside of them. */
export const ShownCardContext = createContext<string | undefined | null>(null);

function withCard(state: RootState, cardId: string | undefined): RootState {
  const { currentCard } = state.domain;
  if (currentCard.cardId === cardId) return state;
  return { ...state, domain: { ...state.domain, currentCard: { ...currentCard, cardId } } };
}

/** The state as the screens show it. */
export function useTypedSelector<T>(select: (state: RootState) => T): T {
  const cardId = use(ShownCardContext);
  return useSelector(
    useCallback(
      (state: RootState) => select(cardId === null ? state : withCard(state, cardId)),
      [select, cardId],
    ),
  );
}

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
