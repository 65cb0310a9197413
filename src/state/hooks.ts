/**
 * Helpers for the slices: selectors for fields, hooks that read them, and hooks that dispatch actions. Slices export
 * all of their fields and actions this way, even if no screen uses them yet.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { createContext, use, useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from './store';

type DomainState = RootState['domain'];

/** One slice for each feature. */
export const selectDomainState = (state: RootState): DomainState => state.domain;

/** Creates selectors for a slice: `fieldsOf('market')('banners')`. */
export function fieldsOf<S extends keyof DomainState>(slice: S) {
  return <F extends keyof DomainState[S]>(field: F) =>
    (state: RootState): DomainState[S][F] =>
      selectDomainState(state)[slice][field];
}

/** The card that the screens are rendered for (see `CardChange`). Null outside of them. */
export const ShownCardContext = createContext<string | undefined | null>(null);

function withCard(state: RootState, cardId: string | undefined): RootState {
  const { currentCard } = state.domain;
  if (currentCard.cardId === cardId) return state;
  return { ...state, domain: { ...state.domain, currentCard: { ...currentCard, cardId } } };
}

/** Like `useSelector`, but with the card that the screens are rendered for. */
export function useTypedSelector<T>(select: (state: RootState) => T): T {
  const cardId = use(ShownCardContext);
  return useSelector(
    useCallback(
      (state: RootState) => select(cardId === null ? state : withCard(state, cardId)),
      [select, cardId],
    ),
  );
}

/** Creates a hook from a selector. */
export function readerOf<T>(select: (state: RootState) => T): () => T {
  return () => useTypedSelector(select);
}

/** Creates a hook that returns a function to dispatch an action. */
export function dispatcherOf<Args extends unknown[]>(create: (...args: Args) => UnknownAction) {
  return () => {
    const dispatch = useDispatch();
    return useCallback((...args: Args) => void dispatch(create(...args)), [dispatch]);
  };
}
