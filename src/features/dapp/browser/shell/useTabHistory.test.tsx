import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { browserActions, useBrowser } from '@/state/browser';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { useTabHistory } from './useTabHistory';

test.each([
  ['a moment after it has loaded, so the page before it comes next', 300, 'https://a.example/'],
  ['when its link is pressed, so it stays', 3000, 'https://b.example/'],
])('a page from the history moves on %s', (id, milliseconds, next) => {
  vi.useFakeTimers();
  store.dispatch(browserActions.initBrowserWithIdCompleted({ id, url: 'https://a.example/' }));
  const load = vi.fn();
  const { result } = renderHook(() => useTabHistory(useBrowser(id), load), { wrapper: WithStore });
  let page = 0;
  const show = (url: string) => {
    page += 1;
    for (const isLoading of [true, false])
      act(() => result.current({ url, page, isLoading, title: '' } as never));
  };
  const goBack = () => act(() => void store.dispatch(browserActions.goBackBrowser({ id })));

  for (const site of ['a', 'b', 'c']) show(`https://${site}.example/`);
  goBack();
  expect(load).toHaveBeenLastCalledWith('https://b.example/');
  show('https://b.example/');
  vi.advanceTimersByTime(milliseconds);
  show('https://c.example/');
  goBack();
  expect(load).toHaveBeenLastCalledWith(next);
  vi.useRealTimers();
});
