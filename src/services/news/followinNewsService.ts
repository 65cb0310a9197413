import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import type { NewsTokenTag, TrendingNewsArticle } from '@/state/market';
import { lazy } from '@/utils/singleton';

/** The languages in which there are news. */
export enum ApiLang {
  zhHans = 'zh-Hans',
  zhHant = 'zh-Hant',
  en = 'en',
  vi = 'vi',
  ko = 'ko',
}

const TRADITIONAL = ['Hant', 'TW', 'HK', 'MO'];

export function mapFollowinApiLang(locale: string): ApiLang {
  const [language, place = ''] = locale.split('-');
  if (language === 'zh') return TRADITIONAL.includes(place) ? ApiLang.zhHant : ApiLang.zhHans;
  return Object.values(ApiLang).find(known => known === language) ?? ApiLang.en;
}

export interface RelatedNewsArticle {
  imageUrl?: string;
  title: string;
  /** Where it was published first. */
  url: string;
  sourceLang: string;
  /** 0 when nobody knows. */
  publishedAtMillis: number;
  tags: NewsTokenTag[];
}

interface ArticleReply {
  page_url?: string | null;
  source_url?: string | null;
  thumb?: string | null;
  title: string;
  source_lang?: string | null;
  publish_time?: number | null;
  tags?: { type: string; logo?: string; symbol: string; percent_change_24h?: number | string }[] | null;
}

interface Reply {
  code?: number;
  msg?: string;
  data?: { list: ArticleReply[] } | null;
}

export class FollowinNoDataError extends Error {
  override readonly name = 'FollowinNoDataError';
  readonly code?: number;
  readonly msg?: string;

  constructor({ code, msg }: Reply) {
    super(`Followin API returned no data (code: ${code}, msg: ${msg})`);
    this.code = code;
    this.msg = msg;
  }
}

const mapShared = ({ thumb, title, tags }: ArticleReply) => ({
  imageUrl: thumb || undefined,
  title,
  tags: (tags ?? [])
    .filter(({ type }) => type === 'token')
    .map(({ logo, symbol, percent_change_24h }) => ({
      imageUrl: logo,
      symbol,
      percentChange: percent_change_24h,
    })),
});

/** News of coins, from a service of others. */
export class FollowinNewsService {
  readonly #fetcher: AxiosFetcher;
  readonly #apikey: string;

  constructor(fetcher: AxiosFetcher, apiKey: string) {
    this.#fetcher = fetcher;
    this.#apikey = apiKey;
  }

  async loadNewsList(locale: string): Promise<TrendingNewsArticle[]> {
    const params = { lang: mapFollowinApiLang(locale), apikey: this.#apikey };
    const reply = await this.#fetcher.get<Reply>('/open/feed/list/trending', params);
    return FollowinNewsService.requireData(reply).list.flatMap(article =>
      article.page_url ? [{ ...mapShared(article), pageUrl: article.page_url }] : [],
    );
  }

  async searchNewsByKeyword(keyword: string, locale: string): Promise<RelatedNewsArticle[]> {
    const params = { apikey: this.#apikey, lang: mapFollowinApiLang(locale) };
    const body = { type: 'article', keyword, sort_by: 'time', count: 30 };
    const reply = await this.#fetcher.post<Reply>('/open/search/feed', body, { params });
    return FollowinNewsService.requireData(reply).list.flatMap(article =>
      article.source_url
        ? [
            {
              ...mapShared(article),
              url: article.source_url,
              sourceLang: article.source_lang ?? '',
              publishedAtMillis: article.publish_time ?? 0,
            },
          ]
        : [],
    );
  }

  static requireData(reply: Reply): NonNullable<Reply['data']> {
    if (!reply.data) throw new FollowinNoDataError(reply);
    return reply.data;
  }
}

export const getFollowinNewsService = lazy(
  () => new FollowinNewsService(new AxiosFetcher(Config.getFollowinApiUrl()), Config.getFollowinApiKey()),
);
