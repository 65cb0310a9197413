/** Whose name stands above a page, by what the web views of both systems tell. */
import type { WebViewNativeEvent } from 'react-native-webview/lib/WebViewTypes';
import { expect, test } from 'vitest';
import { pageEvents as android } from './pageEvents';
import { pageEvents as ios } from './pageEvents.ios';
import { firstState } from './webView';

/**
 * The page on screen when a case begins. The other one is where its steps lead.
 */
const THIEF = 'https://thief.example/';
const BANK = 'https://bank.example/';

/**
 * An event with only the fields that the handlers read. The cast covers the rest.
 */
const told = (url: string, loading: boolean) =>
  ({ url, loading, title: '', canGoBack: false, canGoForward: false }) as WebViewNativeEvent;

type Step = ['onStart' | 'onEnd', url: string, loading: boolean] | ['onBegin', url: string];

// The last column is the expected `url`. In the first case, iOS's `onStart` returns only
// `isLoading` and the two history flags, so the old URL stays. `onBegin` brings the new one two
// cases later.
test.each<[system: string, what: string, steps: Step[], shown: string]>([
  ['iOS', 'a site that never answers', [['onStart', BANK, false]], THIEF],
  [
    'iOS',
    'a step within the page, while that site is on its way',
    [
      ['onStart', BANK, false],
      ['onEnd', BANK, true],
    ],
    THIEF,
  ],
  [
    'iOS',
    'a page that is there, but never ends',
    [
      ['onStart', BANK, false],
      ['onBegin', BANK],
    ],
    BANK,
  ],
  ['iOS', 'a step within the page', [['onEnd', `${THIEF}2`, false]], `${THIEF}2`],
  ['Android', 'a site that was given up on its way', [['onEnd', BANK, false]], THIEF],
  ['Android', 'a page that is there', [['onStart', BANK, true]], BANK],
  ['Android', 'an older view’s word for who speaks', [['onBegin', BANK]], THIEF],
])('%s: %s', (system, _, steps, shown) => {
  const events = system === 'iOS' ? ios : android;
  let state = { ...firstState(THIEF), isLoading: false };
  // Each result is merged into the state before the next step, because handlers compare with it or
  // count on from it. The default for `loading` only matters to `onBegin`, which doesn't use it.
  for (const [kind, url, loading = false] of steps)
    state = {
      ...state,
      ...(kind === 'onBegin' ? events.onBegin(url, state) : events[kind](told(url, loading), state)),
    };
  expect(state.url).toBe(shown);
});
