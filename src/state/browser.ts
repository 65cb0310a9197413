import { createSlice, type PayloadAction, type UnknownAction } from '@reduxjs/toolkit';

/** An open tab; the browser gives it its other fields. */
export type BrowserTab = Record<string, unknown> & { id: string };

export interface DappWebsite {
  name: string;
  url: string;
  logoUrl: string;
  /** Coin types of the chains it works on. */
  network: string[];
}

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

export const browserSlice = createSlice({
  name: 'browser',
  initialState,
  reducers: {},
  extraReducers: builder => {
    builder.addMatcher(isDappListLoaded, (state, { payload }) => {
      state.dappWebsites = payload;
    });
  },
});

export const browserReducer = browserSlice.reducer;
