/** Chooses the articles that are shown, and builds their links. */
import { Config } from '@/platform/config/config';
import { DAY } from '@/utils/time';
import { UrlUtils } from '@/utils/urlUtils';
import { ApiLang, mapFollowinApiLang, type RelatedNewsArticle } from './followinNewsService';

const MAX_AGE_MS = 3 * DAY;

export const filterRecentArticles = (articles: readonly RelatedNewsArticle[], now: number) =>
  articles
    .filter(({ publishedAtMillis }) => now - publishedAtMillis <= MAX_AGE_MS)
    .sort((a, b) => b.publishedAtMillis - a.publishedAtMillis);

const isChinese = (language: ApiLang) => language === ApiLang.zhHans || language === ApiLang.zhHant;

/** People who read traditional Chinese can read simplified Chinese, and the other way round. */
export function isSameLanguage(a: string, b: string): boolean {
  const [one, other] = [mapFollowinApiLang(a), mapFollowinApiLang(b)];
  return one === other || (isChinese(one) && isChinese(other));
}

/** The news service's pages advertise its own app, unless a parameter turns that off. */
export function addHiddenOpenAppButtonParamIfSupported(url: string): string {
  const domain = Config.getFollowinWebDomain();
  return domain && UrlUtils.getHostName(url).includes(domain)
    ? UrlUtils.addQueryParams(url, { mbtn: 0 })
    : url;
}
