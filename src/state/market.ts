import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import * as v from 'valibot';
import {
  coinType,
  decimal,
  figure,
  id,
  listOf,
  maybe,
  message,
  name,
  picture,
  type Read,
  webLink,
} from '@/utils/schema';
import { dispatcherOf, fieldsOf, readerOf } from './hooks';

/** A coin that an article speaks of. */
const newsTokenTag = v.object({
  imageUrl: maybe(picture),
  symbol: name,
  /** Of the last day, as the service tells it. */
  percentChange: maybe(decimal),
});
export type NewsTokenTag = Read<typeof newsTokenTag>;

export const trendingNewsArticle = v.object({
  imageUrl: maybe(picture),
  title: name,
  /** On the pages of the news service. */
  pageUrl: webLink,
  tags: listOf('coins of an article', newsTokenTag),
});
export type TrendingNewsArticle = Read<typeof trendingNewsArticle>;

/** What the maker announces: text cards on the wallet home, pictures on the explore page. */
export const banner = v.object({
  id: maybe(id),
  /** Its identity. */
  name: v.pipe(v.string(), v.nonEmpty()),
  /** The kind of card; announcements only. */
  type: maybe(v.string()),
  /** Date-times with their zone. */
  startTime: v.string(),
  endTime: v.string(),
  /** Sorts the list, highest first. */
  displayWeight: v.fallback(figure, 0),
  /** For users of the Uvo card, and for guests. */
  hwSupported: maybe(v.boolean()),
  /** For the software wallet. */
  swSupported: maybe(v.boolean()),
  /** For users of the M card. */
  isQdmCompatible: maybe(v.boolean()),
  /** For users of the Ro card. */
  isQdnCompatible: maybe(v.boolean()),
  isShow: maybe(v.boolean()),
  minAppVersion: maybe(v.string()),
  title: maybe(name),
  content: maybe(message(1000)),
  imageUrl: maybe(picture),
  serviceType: maybe(v.string()),
  route: maybe(v.string()),
  routeParams: maybe(v.object({ coinType: maybe(coinType), tab: maybe(v.string()) })),
  url: maybe(v.string()),
});
export type Banner = Read<typeof banner>;

interface MarketState {
  newsList: TrendingNewsArticle[];
  newsListUpdatedMillisAt: number;
  banners: Banner[];
  announcements: Banner[];
  closedAnnouncementNames: string[];
}

const initialState: MarketState = {
  newsList: [],
  newsListUpdatedMillisAt: 0,
  banners: [],
  announcements: [],
  closedAnnouncementNames: [],
};

/** What of the slice came from outside, for when it is restored. */
export const marketAnswers = {
  newsList: listOf('stored news', trendingNewsArticle),
  banners: listOf('stored pictures', banner),
  announcements: listOf('stored announcements', banner),
};

const marketSlice = createSlice({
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
    announcementsLoaded(state, { payload }: PayloadAction<Banner[]>) {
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
const bannerSlice = createSlice({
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
