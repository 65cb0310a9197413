import * as v from 'valibot';
import { gql } from '@/services/backend/gql';
import { type GqlClient, getCoinGqlClient } from '@/services/backend/gqlClient';
import { type Banner, banner } from '@/state/market';
import { listOf, readAnswer, renamed } from '@/utils/schema';
import { lazy } from '@/utils/singleton';
import { messageOf } from '@/utils/texts';
import { sortBannerByDisplayWeight } from './filterBanners';

/** The backend has other names for two of a picture's fields. */
export const GraphBannerDataSourceMapper = {
  mapBanner: ({ bannerName, routeParmas, ...rest }: Record<string, unknown>) => ({
    ...rest,
    name: bannerName,
    routeParams: routeParmas,
  }),
};

const announcementsAnswer = v.object({ getAnnouncements: listOf('announcements', banner) });
const newsAnswer = v.object({
  getBanners: listOf('pictures', renamed(GraphBannerDataSourceMapper.mapBanner, banner)),
});

const QUERY_ANNOUNCEMENTS = gql<{ arg: string }>`query ($arg: String) {
  getAnnouncements(language: $arg) {
    id
    name
    type
    startTime
    endTime
    displayWeight
    hwSupported
    swSupported
    isQdmCompatible
    isQdnCompatible
    isShow
    minAppVersion
    locale
    title
    content
    serviceType
    route
    routeParams
    url
  }
}`;

const QUERY_NEWS = gql<{ arg: string }>`query ($arg: String) {
  getBanners(language: $arg) {
    id
    bannerName
    startTime
    endTime
    displayWeight
    hwSupported
    swSupported
    isQdmCompatible
    isQdnCompatible
    isShow
    minAppVersion
    locale
    imageUrl
    serviceType
    route
    routeParmas
    url
  }
}`;

interface InLanguage {
  language: string;
}

export class GraphBannerDataSource {
  readonly #client: GqlClient;

  constructor(client: GqlClient) {
    this.#client = client;
  }

  async getBannerAnnouncements({ language }: InLanguage): Promise<Banner[]> {
    const { data } = await this.#client.queryDataOrThrow({
      query: QUERY_ANNOUNCEMENTS,
      variables: { arg: language },
    });
    return readAnswer(announcementsAnswer, data, 'getAnnouncements').getAnnouncements;
  }

  async getBannerNews({ language }: InLanguage): Promise<Banner[]> {
    const { data } = await this.#client.queryDataOrThrow({ query: QUERY_NEWS, variables: { arg: language } });
    return readAnswer(newsAnswer, data, 'getBanners').getBanners;
  }
}

interface BannerResult {
  results: Banner[];
  success: boolean;
  message?: string;
}

const NO_BANNERS: Banner[] = [];

/** Never throws: without banners, the screen is still complete. */
export class BannerService {
  readonly #dataSource: GraphBannerDataSource;

  constructor(dataSource: GraphBannerDataSource) {
    this.#dataSource = dataSource;
  }

  getBannerAnnouncements = (input: InLanguage): Promise<BannerResult> =>
    answer(this.#dataSource.getBannerAnnouncements(input));

  getBannerNews = (input: InLanguage): Promise<BannerResult> => answer(this.#dataSource.getBannerNews(input));
}

const answer = (asked: Promise<Banner[]>): Promise<BannerResult> =>
  asked.then(
    banners => ({ results: [...banners].sort(sortBannerByDisplayWeight), success: true }),
    error => ({
      results: NO_BANNERS,
      success: false,
      message: messageOf(error),
    }),
  );

export const getBannerService = lazy(() => new BannerService(new GraphBannerDataSource(getCoinGqlClient())));
