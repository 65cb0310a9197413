/*
 * Runs action lists through the reducer alone, without a store, and checks the tab that results.
 * Each list starts by opening tab "t" at address "a", so the histories below end in "a" unless the
 * tab is closed. The expected arrays have the latest address first, and the index counts back from
 * it.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import { browserActions, browserReducer } from './browser';

const {
  changeBrowser,
  initBrowserWithIdCompleted,
  redirectBrowser,
  goBackBrowser,
  goForwardBrowser,
  closeBrowser,
  screenShotCaptured,
} = browserActions;

const begin = { type: 'begin' };
const open = initBrowserWithIdCompleted({ id: 't', url: 'a' });
const to = (url: string) => redirectBrowser({ id: 't', url });
const back = goBackBrowser({ id: 't' });
const forward = goForwardBrowser({ id: 't' });

// Each row holds a name, the actions after opening, the expected history and the expected index.
// In the third row the index goes 0, 1, 2, 1 while the three addresses stay in place.
test.each([
  ['a new tab shows its address', [], ['a'], 0],
  ['the latest address comes first', [to('b'), to('c')], ['c', 'b', 'a'], 0],
  ['back and forward only move', [to('b'), to('c'), back, back, forward], ['c', 'b', 'a'], 1],
  ['neither leaves the history', [to('b'), back, back, back], ['b', 'a'], 1],
  ['a page that reports the address it shows is no move', [to('b'), back, to('a')], ['b', 'a'], 1],
  [
    'a move from an older address forgets the newer ones',
    [to('b'), to('c'), back, to('d')],
    ['d', 'b', 'a'],
    0,
  ],
])('%s', (_, actions, state, index) => {
  // The unknown action makes the reducer return its initial state. A tab that was only opened has
  // no index yet, hence the 0 below.
  const { browsers } = [open, ...actions].reduce(browserReducer, browserReducer(undefined, begin));
  expect(browsers[0]?.state).toEqual(state);
  expect(browsers[0]?.index ?? 0).toBe(index);
});

test('a tab’s title is that of its current site', () => {
  const site = 'https://a.example/';
  const start = [open, to(site), changeBrowser({ id: 't', title: 'Bank A' })];
  const titleAfter = (...moves: UnknownAction[]) =>
    [...start, ...moves].reduce(browserReducer, browserReducer(undefined, begin)).browsers[0]?.title;
  expect(titleAfter(to(`${site}help`))).toBe('Bank A');
  // The title depends on the host: a help page on a.example keeps it, b.example removes it. Going
  // back leads to "a", which can't be parsed as a URL and so counts as a site of its own.
  expect(titleAfter(to('https://b.example/'))).toBeUndefined();
  expect(titleAfter(back)).toBeUndefined();
});

test('a closed tab is deleted, and later events for it are ignored', () => {
  const actions = [open, screenShotCaptured({ id: 't', path: '/shot' }), closeBrowser({ id: 't' }), to('b')];
  const initial = browserReducer(undefined, begin);
  // Equality with the initial state also proves that the screenshot's path went with the tab.
  expect(actions.reduce(browserReducer, initial)).toEqual(initial);
});
