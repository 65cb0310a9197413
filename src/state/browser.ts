import { createSlice, type PayloadAction, type UnknownAction } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { mapToOfficialEvmCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { coinType, listOf, maybe, name, picture, type Read, webLink } from '@/utils/schema';
import { customEvmActions } from './customEvm';
import { dispatcherOf, fieldsOf, readerOf, useTypedSelector } from './hooks';
import type { RootState } from './store';

export interface BrowserTab {
  id: string;
  /** The URL that the tab was opened with. */
  url: string;
  /** All visited URLs, the latest first. */
  state: string[];
  /** The shown entry of `state`; the latest by default. */
  index?: number;
  /** The chain offered to the page; Ethereum by default. */
  network?: CoinType;
  /** The account offered to the page; the first by default. */
  addressIndex?: number;
  /** The shown page's own title. */
  title?: string;
  /** Sites that know one of the user's accounts. Each entry is the wallet's card ID, a space and the site. */
  connections?: string[];
}

/** What a tab's route needs to show it as it was left. */
export const toTabRoute = ({ id, url, state, index = 0 }: BrowserTab): { id: string; url: string } => ({
  id,
  url: state[index] ?? url,
});

export const dappWebsite = v.object({
  name,
  url: webLink,
  logoUrl: maybe(picture),
  /** The chains it supports. */
  network: listOf('chains of an application', coinType),
});
export type DappWebsite = Read<typeof dappWebsite>;

/** Pages can add history entries by script, a hundred per minute, and all of them are stored. */
const LONGEST_WAY = 50;

/** The sites that know a card's accounts, by tab ID. */
export type ConnectedSites = Record<string, string[]>;

const isConnectionOf = (cardId: string, key: string): boolean => key.startsWith(`${cardId} `);

/** The folder for the tabs' screenshots. */
export const SCREENSHOTS = 'screenshots';

export interface BrowserState {
  browsers: BrowserTab[];
  dappWebsites: DappWebsite[];
  /** The path of each tab's screenshot, by tab ID. */
  screenShotMap: Record<string, string>;
}

const initialState: BrowserState = { browsers: [], dappWebsites: [], screenShotMap: {} };

/** The list is fetched by a service. This is the type of its action, which the slice handles. */
export const FETCH_DAPP_LIST = 'browser/fetchDappList';

const isDappListLoaded = (action: UnknownAction): action is PayloadAction<DappWebsite[]> =>
  action.type === `${FETCH_DAPP_LIST}/fulfilled`;

/** Ignores actions for closed tabs. */
const onTab =
  <P extends { id: string }>(change: (tab: BrowserTab, payload: P) => void) =>
  (state: BrowserState, { payload }: PayloadAction<P>) => {
    const tab = state.browsers.find(({ id }) => id === payload.id);
    if (tab) change(tab, payload);
  };

const storedTab = v.custom<BrowserTab>(entry => {
  const { id, url, state } = (entry ?? {}) as Partial<BrowserTab>;
  return [id, url, ...(Array.isArray(state) ? state : [undefined])].every(text => typeof text === 'string');
});

/** Schemas for fields that came from a service, and for tabs. They are checked when the slice is restored. */
export const browserAnswers = {
  dappWebsites: listOf('stored applications', dappWebsite),
  browsers: listOf('stored tabs', storedTab),
};

const siteOf = (address = ''): string => (URL.canParse(address) ? new URL(address).host : address);

/** Removes the title when another site is shown, because that page may have no title or never load. */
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
    /** The tab shows another page. Entries that could be reached with "forward" are deleted, as in any browser. */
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
    /** Replaces the sites that know a card's accounts. */
    cardConnectionsReplaced(
      { browsers },
      {
        payload: { cardId, sites = {} },
      }: PayloadAction<{ cardId: string; sites?: ConnectedSites | undefined }>,
    ) {
      for (const tab of browsers) {
        const others = tab.connections?.filter(key => !isConnectionOf(cardId, key)) ?? [];
        const connections = [...others, ...(sites[tab.id] ?? []).map(site => `${cardId} ${site}`)];
        if (connections.length || tab.connections) tab.connections = connections;
      }
    },
    /** The caller deletes the screenshot's file. */
    closeBrowser(state, { payload: { id } }: PayloadAction<{ id: string }>) {
      state.browsers = state.browsers.filter(tab => tab.id !== id);
      delete state.screenShotMap[id];
    },
    screenShotCaptured(state, { payload: { id, path } }: PayloadAction<{ id: string; path: string }>) {
      state.screenShotMap[id] = path;
    },
  },
  extraReducers: builder => {
    builder.addCase(customEvmActions.customEvmHasMigrated, ({ browsers }, { payload }) => {
      for (const tab of browsers)
        if (tab.network && payload.includes(tab.network)) tab.network = mapToOfficialEvmCoinType(tab.network);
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

export function selectConnectedSites(state: RootState, cardId: string): ConnectedSites | undefined {
  const sites = selectBrowsers(state).flatMap(({ id, connections = [] }) => {
    const known = connections.filter(key => isConnectionOf(cardId, key));
    return known.length ? [[id, known.map(key => key.slice(cardId.length + 1))] as const] : [];
  });
  return sites.length ? Object.fromEntries(sites) : undefined;
}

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
