/*
 * Loads trending news and searches news by keyword. Both requests turn the app's locale into a
 * language of the service, then open the reply's envelope, which throws if it holds no data. The
 * raw articles in it are renamed to the app's fields by one shared mapper and only then checked
 * against the schema of the list that was asked for.
 */
import * as v from 'valibot';
import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { type TrendingNewsArticle, trendingNewsArticle } from '@/state/market';
import { figure, listOf, maybe, type Read, readAnswer, renamed, webLink } from '@/utils/schema';
import { lazy } from '@/utils/singleton';

/** The languages of the news. */
export enum ApiLang {
  zhHans = 'zh-Hans',
  zhHant = 'zh-Hant',
  en = 'en',
  vi = 'vi',
  ko = 'ko',
}

/**
 * Second parts of a locale that select traditional characters: "zh-TW" and "zh-Hant-TW" give
 * zh-Hant, while "zh-CN" and a bare "zh" give zh-Hans.
 */
const TRADITIONAL = ['Hant', 'TW', 'HK', 'MO'];

export function mapFollowinApiLang(locale: string): ApiLang {
  const [language, place = ''] = locale.split('-');
  if (language === 'zh') return TRADITIONAL.includes(place) ? ApiLang.zhHant : ApiLang.zhHans;
  // Only the part before the first hyphen is compared: "ko-KR" gives ko, and "fr-FR", which has no
  // match, gives en.
  return Object.values(ApiLang).find(known => known === language) ?? ApiLang.en;
}

const relatedNewsArticle = v.object({
  ...v.omit(trendingNewsArticle, ['pageUrl']).entries,
  /** The original article. */
  url: webLink,
  sourceLang: v.fallback(v.string(), ''),
  /** 0 if it's unknown. */
  publishedAtMillis: v.fallback(figure, 0),
});
export type RelatedNewsArticle = Read<typeof relatedNewsArticle>;

/**
 * The articles stay unknown at this stage, so a malformed one can't make the envelope unreadable.
 * The list schemas below check them.
 */
const envelope = v.object({
  code: maybe(figure),
  msg: maybe(v.string()),
  data: maybe(v.object({ list: v.array(v.unknown()) })),
});
type Reply = Read<typeof envelope>;

/** Articles may list a coin twice, and things that have no price. */
const coinTags = v.pipe(
  listOf('tags of an article', v.looseObject({ type: v.string() })),
  v.transform(tags =>
    tags
      .filter(
        ({ type, symbol }, index) =>
          type === 'token' && tags.findIndex(tag => tag.type === type && tag.symbol === symbol) === index,
      )
      .map(({ logo, symbol, percent_change_24h }) => ({
        imageUrl: logo,
        symbol,
        percentChange: percent_change_24h,
      })),
  ),
);

/**
 * Fields that aren't taken out by name keep the service's spelling in `article`. An empty
 * translated title also gives way to `title`, and unreadable tags become an empty list instead of
 * failing the article.
 */
const mapArticle = ({ thumb, title, tags, ...article }: Record<string, unknown>) => ({
  imageUrl: thumb,
  // `title` is in the article's own language.
  title: article.translated_title || title,
  tags: v.parse(v.fallback(coinTags, []), tags),
  pageUrl: article.page_url,
  url: article.source_url,
  sourceLang: article.source_lang,
  publishedAtMillis: article.publish_time,
});

const trendingNews = listOf('trending news', renamed(mapArticle, trendingNewsArticle));
const relatedNews = listOf('related news', renamed(mapArticle, relatedNewsArticle));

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

/** News about coins, from an external service. */
export class FollowinNewsService {
  readonly #fetcher: AxiosFetcher;
  readonly #apikey: string;

  constructor(fetcher: AxiosFetcher, apiKey: string) {
    this.#fetcher = fetcher;
    this.#apikey = apiKey;
  }

  async loadNewsList(locale: string): Promise<TrendingNewsArticle[]> {
    const params = { lang: mapFollowinApiLang(locale), apikey: this.#apikey };
    const reply = await this.#fetcher.get('/open/feed/list/trending', params);
    return readAnswer(trendingNews, FollowinNewsService.requireData(reply).list, 'trending news');
  }

  async searchNewsByKeyword(keyword: string, locale: string): Promise<RelatedNewsArticle[]> {
    const params = { apikey: this.#apikey, lang: mapFollowinApiLang(locale) };
    // Asks for at most 30 articles, sorted by time.
    const body = { type: 'article', keyword, sort_by: 'time', count: 30 };
    const reply = await this.#fetcher.post('/open/search/feed', body, { params });
    return readAnswer(relatedNews, FollowinNewsService.requireData(reply).list, 'related news');
  }

  static requireData(answer: unknown): NonNullable<Reply['data']> {
    const reply = readAnswer(envelope, answer, 'the news service');
    // Only missing data is an error here. An empty list passes, since it means that nothing was
    // found.
    if (!reply.data) throw new FollowinNoDataError(reply);
    return reply.data;
  }
}

export const getFollowinNewsService = lazy(
  () => new FollowinNewsService(new AxiosFetcher(Config.getFollowinApiUrl()), Config.getFollowinApiKey()),
);
