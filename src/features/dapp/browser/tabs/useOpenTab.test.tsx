import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { prepareDatabase } from '@/platform/database';
import { store } from '@/state/store';
import { useOpenTab } from './useOpenTab';

test('a double press opens one tab', async () => {
  await prepareDatabase();
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(useOpenTab, { wrapper });
  const open = (url: string) => result.current(new URL(url)).id;
  const first = open('https://dexter.example');
  expect(open('https://dexter.example')).toBe(first);
  const second = open('https://jetstream.example');
  expect(store.getState().domain.browser.browsers.map(({ id }) => id)).toEqual([first, second]);
});
