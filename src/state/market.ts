import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { dispatcherOf, fieldsOf, readerOf } from './hooks';

/** A coin that an article speaks of. */
export interface NewsTokenTag {
  imageUrl?: string;
  symbol: string;
  /** Of the last day, as the service tells it. */
  percentChange?: number | string;
}

export interface TrendingNewsArticle {
  imageUrl?: string;
  title: string;
  /** On the pages of the news service. */
  pageUrl: string;
  tags: NewsTokenTag[];
}

/** Banners and announcements as others keep them; only names are read here. */
export type Banner = Record<string, unknown>;
export type Announcement = Record<string, unknown> & { name: string };

interface MarketState {
  newsList: TrendingNewsArticle[];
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
    newsListLoaded(state, { payload }: PayloadAction<TrendingNewsArticle[]>) {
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

const field = fieldsOf('market');

export const selectMarketNewsList = field('newsList');
export const selectMarketNewsListUpdatedMillisAt = field('newsListUpdatedMillisAt');
export const selectMarketBanners = field('banners');
export const selectWalletAnnouncements = field('announcements');
export const selectClosedAnnouncementNames = field('closedAnnouncementNames');

export const useDispatchNewsListLoaded = dispatcherOf(marketActions.newsListLoaded);
export const useDispatchBannersLoaded = dispatcherOf(marketActions.bannersLoaded);
export const useDispatchAnnouncementsLoaded = dispatcherOf(marketActions.announcementsLoaded);
export const useDispatchClosedAnnouncementName = dispatcherOf(marketActions.announcementClosed);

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

export const useAllBannerShown = readerOf(fieldsOf('banner')('allBannerDisplayed'));
export const useDispatchAllBannerDisplayChanged = dispatcherOf(bannerActions.allBannerDisplayChanged);
