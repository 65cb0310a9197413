import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { browserActions, FETCH_DAPP_LIST } from '@/state/browser';
import { store } from '@/state/store';
import { useOpenTab } from './useOpenTab';

const { SOL, ETH } = CoinType;

const visitPage = () => {
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(useOpenTab, { wrapper });
  return (url: string, networks?: CoinType[]) => {
    let tab = { id: '', url: '' };
    act(() => {
      tab = result.current(new URL(url), networks);
    });
    return tab.id;
  };
};

beforeAll(prepareDatabase);

test('a double press opens one tab', () => {
  const open = visitPage();
  const first = open('https://dexter.example');
  expect(open('https://dexter.example')).toBe(first);
  const second = open('https://jetstream.example');
  expect(store.getState().domain.browser.browsers.map(({ id }) => id)).toEqual([first, second]);
});

test('a recommended site whose address is typed starts on its own network, and no other site does', () => {
  const site = { name: 'Jetstream', url: 'https://www.jetstream.example', logoUrl: '', network: [SOL] };
  store.dispatch({ type: `${FETCH_DAPP_LIST}/fulfilled`, payload: [site] });
  const open = visitPage();
  const networkOf = (url: string) => {
    const id = open(url);
    return store.getState().domain.browser.browsers.find(tab => tab.id === id)?.network;
  };
  expect(
    ['https://jetstream.example/swap', 'https://jetstream.example.thief.example'].map(networkOf),
  ).toEqual([SOL, undefined]);
});

test('a recommended site keeps its tab on each network, as long as that shows it', () => {
  const press = (network: CoinType, page = '') =>
    visitPage()(`https://www.harbour.example/${page}`, [network]);
  const tab = press(ETH);
  expect(press(ETH, 'lend')).not.toBe(tab);
  const show = (url: string) =>
    act(() => void store.dispatch(browserActions.redirectBrowser({ id: tab, url })));
  show('https://app.harbour.example/pool');
  expect(press(ETH)).toBe(tab);
  expect(press(SOL)).not.toBe(tab);
  show('https://harbour.example.thief.example');
  expect(press(ETH)).not.toBe(tab);
});
