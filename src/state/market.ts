import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { readerOf } from './hooks';
import type { RootState } from './store';

/** News, banners and announcements as the market feature keeps them; only names are read here. */
export type NewsItem = Record<string, unknown>;
export type Banner = Record<string, unknown>;
export type Announcement = Record<string, unknown> & { name: string };

interface MarketState {
  newsList: NewsItem[];
  newsListUpdatedMillisAt: number;
  banners: Banner[];
  announcements: Announcement[];
  closedAnnouncementNames: string[];
}

const initialState: MarketState = {
  newsList: [],
  newsListUpdatedMillisAt: 0,
  banners: [],
  announcements: [],
  closedAnnouncementNames: [],
};

export const marketSlice = createSlice({
  name: 'market',
  initialState,
  reducers: {
    newsListLoaded(state, { payload }: PayloadAction<NewsItem[]>) {
      state.newsList = payload;
      state.newsListUpdatedMillisAt = Date.now();
    },
    bannersLoaded(state, { payload }: PayloadAction<Banner[]>) {
      state.banners = payload;
    },
    /** An announcement that left the list is forgotten: if it returns, it shows again. */
    announcementsLoaded(state, { payload }: PayloadAction<Announcement[]>) {
      state.announcements = payload;
      const names = new Set(payload.map(({ name }) => name));
      state.closedAnnouncementNames = state.closedAnnouncementNames.filter(name => names.has(name));
    },
    announcementClosed(state, { payload }: PayloadAction<string>) {
      if (!state.closedAnnouncementNames.includes(payload)) state.closedAnnouncementNames.push(payload);
    },
    closedAnnouncementReset(state) {
      state.closedAnnouncementNames = [];
    },
  },
});

export const marketActions = marketSlice.actions;
export const marketReducer = marketSlice.reducer;

export const useMarketState = readerOf((state: RootState) => state.domain.market);

/** Developers see every banner and announcement, whatever their filters say. */
export const bannerSlice = createSlice({
  name: 'banner',
  initialState: { allBannerDisplayed: false },
  reducers: {
    allBannerDisplayChanged(state, { payload }: PayloadAction<boolean>) {
      state.allBannerDisplayed = payload;
    },
  },
});

export const bannerActions = bannerSlice.actions;
export const bannerReducer = bannerSlice.reducer;
