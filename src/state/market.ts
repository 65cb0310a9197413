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

/** A coin mentioned in an article. */
const newsTokenTag = v.object({
  imageUrl: maybe(picture),
  symbol: name,
  /** For the last 24 hours. */
  percentChange: maybe(decimal),
});
export type NewsTokenTag = Read<typeof newsTokenTag>;

export const trendingNewsArticle = v.object({
  imageUrl: maybe(picture),
  title: name,
  /** On the news service's website. */
  pageUrl: webLink,
  tags: listOf('coins of an article', newsTokenTag),
});
export type TrendingNewsArticle = Read<typeof trendingNewsArticle>;

/** An announcement of the maker: a text card on the wallet home, or a picture on the explore page. */
export const banner = v.object({
  id: maybe(id),
  /** Also its ID. */
  name: v.pipe(v.string(), v.nonEmpty()),
  /** The kind of card. Only for announcements. */
  type: maybe(v.string()),
  /** Date and time with time zone. */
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

/** Schemas for fields that came from a service. They are checked again when the slice is restored. */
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
    /** Closed announcements are forgotten when they leave the list, so that they are shown again if they return. */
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

/** A developer setting that shows all banners and announcements, ignoring their filters. */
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
