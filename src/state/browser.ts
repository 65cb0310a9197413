import { createSlice, type PayloadAction, type UnknownAction } from '@reduxjs/toolkit';
import * as v from 'valibot';
import type { CoinType } from '@/coins/coinType.table';
import { coinType, listOf, maybe, name, picture, type Read, webLink } from '@/utils/schema';
import { currentCardActions } from './currentCard';
import { dispatcherOf, fieldsOf, readerOf, useTypedSelector } from './hooks';
import type { RootState } from './store';

export interface BrowserTab {
  id: string;
  /** The address that it was opened with. */
  url: string;
  /** Every address visited, the latest first. */
  state: string[];
  /** Which of them is shown. Absent: the latest. */
  index?: number;
  /** The chain that the page is offered. Absent: Ethereum. */
  network?: CoinType;
  /** The account that the page is offered. Absent: the first. */
  addressIndex?: number;
  /** What the shown page calls itself. */
  title?: string;
  /** The sites that know an account of the person, each behind its wallet's card ID and a space. */
  connections?: string[];
}

export const dappWebsite = v.object({
  name,
  url: webLink,
  logoUrl: maybe(picture),
  /** The chains it works on. */
  network: listOf('chains of an application', coinType),
});
export type DappWebsite = Read<typeof dappWebsite>;

/** Pages can push history entries by themselves, a hundred a minute, and all of them are stored. */
const LONGEST_WAY = 50;

/** The folder of the tabs' pictures. */
export const SCREENSHOTS = 'screenshots';

export interface BrowserState {
  browsers: BrowserTab[];
  dappWebsites: DappWebsite[];
  /** Where a tab's picture lies, by the tab's ID. */
  screenShotMap: Record<string, string>;
}

const initialState: BrowserState = { browsers: [], dappWebsites: [], screenShotMap: {} };

/** The request for the list lives with the services; this is how the slice hears of its success. */
export const FETCH_DAPP_LIST = 'browser/fetchDappList';

const isDappListLoaded = (action: UnknownAction): action is PayloadAction<DappWebsite[]> =>
  action.type === `${FETCH_DAPP_LIST}/fulfilled`;

/** Actions for a tab that has been closed meanwhile are ignored. */
const onTab =
  <P extends { id: string }>(change: (tab: BrowserTab, payload: P) => void) =>
  (state: BrowserState, { payload }: PayloadAction<P>) => {
    const tab = state.browsers.find(({ id }) => id === payload.id);
    if (tab) change(tab, payload);
  };

/** What of the slice came from outside, for when it is restored. */
export const browserAnswers = { dappWebsites: listOf('stored applications', dappWebsite) };

const siteOf = (address = ''): string => (URL.canParse(address) ? new URL(address).host : address);

/** The name of one site doesn't go to the next one, which may have none, or never come. */
function show(tab: BrowserTab, state: string[], index: number): void {
  if (siteOf(state[index]) !== siteOf(tab.state[tab.index ?? 0])) delete tab.title;
  tab.state = state;
  tab.index = index;
}

const browserSlice = createSlice({
  name: 'browser',
  initialState,
  reducers: {
    initBrowserWithIdCompleted(state, { payload: { id, url } }: PayloadAction<{ id: string; url: string }>) {
      state.browsers.push({ id, url, state: [url] });
    },
    /** The page moved on. What lay ahead of it is forgotten, as in any browser. */
    redirectBrowser: onTab((tab, { url }: { id: string; url: string }) => {
      const { state, index = 0 } = tab;
      if (state[index] === url) return;
      show(tab, [url, ...state.slice(index, index + LONGEST_WAY - 1)], 0);
    }),
    changeBrowser: onTab((tab, changes: Partial<BrowserTab> & { id: string }) => {
      Object.assign(tab, changes);
    }),
    changeBrowserNetwork: onTab((tab, { network }: { id: string; network: CoinType }) => {
      tab.network = network;
    }),
    changeBrowserAddress: onTab((tab, { addressIndex }: { id: string; addressIndex: number }) => {
      tab.addressIndex = addressIndex;
    }),
    goBackBrowser: onTab((tab, _: { id: string }) => {
      show(tab, tab.state, Math.max(0, Math.min((tab.index ?? 0) + 1, tab.state.length - 1)));
    }),
    goForwardBrowser: onTab((tab, _: { id: string }) => {
      show(tab, tab.state, Math.max(0, (tab.index ?? 0) - 1));
    }),
    /** The picture's file is the caller's to delete. */
    closeBrowser(state, { payload: { id } }: PayloadAction<{ id: string }>) {
      state.browsers = state.browsers.filter(tab => tab.id !== id);
      delete state.screenShotMap[id];
    },
    screenShotCaptured(state, { payload: { id, path } }: PayloadAction<{ id: string; path: string }>) {
      state.screenShotMap[id] = path;
    },
  },
  extraReducers: builder => {
    // A new wallet may get the same card ID, and no site has been shown that one.
    builder.addCase(currentCardActions.cardRemoved, ({ browsers }, { payload: cardId }) => {
      for (const tab of browsers)
        if (tab.connections) tab.connections = tab.connections.filter(key => !key.startsWith(`${cardId} `));
    });
    builder.addMatcher(isDappListLoaded, (state, { payload }) => {
      state.dappWebsites = payload;
    });
  },
});

export const browserActions = browserSlice.actions;
export const browserReducer = browserSlice.reducer;

const field = fieldsOf('browser');
const selectBrowsers = field('browsers');

export const selectScreenShotPath = (state: RootState, id: string): string | undefined =>
  field('screenShotMap')(state)[id];

export const useBrowsers = readerOf(selectBrowsers);
export const useDappWebsites = readerOf(field('dappWebsites'));

export function useBrowser(id: string): BrowserTab | undefined {
  return useTypedSelector(state => selectBrowsers(state).find(tab => tab.id === id));
}

export const useDispatchInitBrowserWithId = dispatcherOf(browserActions.initBrowserWithIdCompleted);
export const useDispatchRedirectBrowser = dispatcherOf(browserActions.redirectBrowser);
export const useDispatchChangeBrowser = dispatcherOf(browserActions.changeBrowser);
export const useDispatchChangeBrowserNetwork = dispatcherOf(browserActions.changeBrowserNetwork);
export const useDispatchChangeBrowserAddress = dispatcherOf(browserActions.changeBrowserAddress);
export const useDispatchGoBackBrowser = dispatcherOf(browserActions.goBackBrowser);
export const useDispatchGoForwardBrowser = dispatcherOf(browserActions.goForwardBrowser);
export const useDispatchCloseBrowser = dispatcherOf(browserActions.closeBrowser);
export const useDispatchScreenShotCaptured = dispatcherOf(browserActions.screenShotCaptured);
