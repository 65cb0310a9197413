/** Which articles somebody is shown, and how they open. */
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

/** Who reads one of the two Chinese scripts reads the other. */
export function isSameLanguage(a: string, b: string): boolean {
  const [one, other] = [mapFollowinApiLang(a), mapFollowinApiLang(b)];
  return one === other || (isChinese(one) && isChinese(other));
}

/** The pages of the news service offer their own application, but for whoever asks them not to. */
export function addHiddenOpenAppButtonParamIfSupported(url: string): string {
  const domain = Config.getFollowinWebDomain();
  return domain && UrlUtils.getHostName(url).includes(domain)
    ? UrlUtils.addQueryParams(url, { mbtn: 0 })
    : url;
}
