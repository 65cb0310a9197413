import { type GqlDocument, gql } from '@/services/backend/gql';
import { type GqlClient, getCoinGqlClient } from '@/services/backend/gqlClient';
import { lazy } from '@/utils/singleton';
import { messageOf } from '@/utils/texts';
import type { Banner } from './banner';
import { sortBannerByDisplayWeight } from './filterBanners';

/** The backend writes two of a banner's names in its own way. */
type BannerReply = Omit<Banner, 'name' | 'routeParams'> & {
  bannerName: string;
  routeParmas?: Banner['routeParams'];
};

const QUERY_ANNOUNCEMENTS: GqlDocument<{ getAnnouncements?: Banner[] | null }, { arg: string }> =
  gql`query ($arg: String) {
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

const QUERY_NEWS: GqlDocument<{ getBanners?: BannerReply[] | null }, { arg: string }> =
  gql`query ($arg: String) {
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

export const GraphBannerDataSourceMapper = {
  mapBanners: (replies: BannerReply[]): Banner[] =>
    replies.map(({ bannerName, routeParmas, ...banner }) => ({
      ...banner,
      name: bannerName,
      routeParams: routeParmas,
    })),
};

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
    if (data.getAnnouncements) return data.getAnnouncements;
    throw new Error('GraphBannerDataSource.getBannerAnnouncements >>> invalid result');
  }

  async getBannerNews({ language }: InLanguage): Promise<Banner[]> {
    const { data } = await this.#client.queryDataOrThrow({ query: QUERY_NEWS, variables: { arg: language } });
    if (data.getBanners) return GraphBannerDataSourceMapper.mapBanners(data.getBanners);
    throw new Error('GraphBannerDataSource.getBannerNews >>> invalid result');
  }
}

export interface BannerResult {
  results: Banner[];
  success: boolean;
  message?: string;
}

const NO_BANNERS: Banner[] = [];

/** Never throws: nobody misses an advertisement. */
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
