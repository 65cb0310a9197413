/*
 * Dispatches requests to the real store and samples what is visible under a fake clock. Modal and
 * overlay are opened with a delay, so the tests check the order of closing and opening at 300 ms
 * steps.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { TextKey } from '@/ui/i18n/translations';
import { CommonActionTypes, commonActions, type ModalContent } from './common';
import { store } from './store';

beforeEach(() => {
  vi.useFakeTimers();
  // The store is shared by all tests, so what one leaves open must be cleared before the next.
  store.dispatch({ type: CommonActionTypes.RESET_STORE_REQUESTED });
});
afterEach(() => vi.useRealTimers());

/**
 * The titles aren't real translation keys. They only have to be recognisable in the samples.
 */
const content = (title: string): ModalContent => ({ logo: '', title: title as TextKey, subtitle: '' });

/** What is on screen, a step of 300 ms after another. */
async function watch(steps: number) {
  const seen: string[] = [];
  for (let step = 0; step < steps; step++) {
    await vi.advanceTimersByTimeAsync(300);
    const { isLoading, isShowModal, modalContent } = store.getState().common;
    // If both were visible at once, the sample would read "overlay+old", for example. An empty
    // string means that the screen is free.
    seen.push([isLoading && 'overlay', isShowModal && modalContent.title].filter(Boolean).join('+'));
  }
  return seen;
}

test('a modal opens after the loading overlay and the modal before it have closed', async () => {
  // SHOW_MODAL and SHOW_LOADING reach the reducer directly and take effect without a delay, which
  // sets up the starting state.
  store.dispatch({ type: CommonActionTypes.SHOW_MODAL, payload: content('old') });
  store.dispatch({ type: CommonActionTypes.SHOW_LOADING });
  store.dispatch(commonActions.showModal(content('new')));
  // The overlay closes at 300 ms, the old modal at 600 ms, and the new one opens at 900 ms.
  expect(await watch(3)).toEqual(['old', '', 'new']);
});

test('the loading overlay opens after the modal has closed', async () => {
  store.dispatch({ type: CommonActionTypes.SHOW_MODAL, payload: content('old') });
  store.dispatch(commonActions.showLoading());
  expect(await watch(3)).toEqual(['', '', 'overlay']);
});

test('of two modals opened quickly, only the second is shown', async () => {
  store.dispatch(commonActions.showModal(content('first')));
  await vi.advanceTimersByTimeAsync(100);
  store.dispatch(commonActions.showModal(content('second')));
  // The second request came at 100 ms, so its modal opens at 400 ms, just when the first sample is
  // taken.
  expect(await watch(2)).toEqual(['second', 'second']);
});

test('a loading overlay dismissed before it opens is never shown', async () => {
  store.dispatch(commonActions.showLoading());
  // At 20 ms the overlay is still waiting for its 300 ms. The samples at 320, 620 and 920 ms show
  // that the dismissal also ended the wait.
  await vi.advanceTimersByTimeAsync(20);
  store.dispatch(commonActions.dismissLoading());
  expect(await watch(3)).toEqual(['', '', '']);
});
