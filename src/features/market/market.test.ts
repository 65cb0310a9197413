/*
 * Tests the market's data from the services up to the displayed text: news languages and age,
 * popular coins and their chains, caching, and short fiat amounts. Tests that load data talk to
 * simulated services, started once for the file and reset before each test. `services.fail`
 * replaces a reply, also with status 200 to supply a chosen body, and `services.requests` shows
 * whether a call reached the network. The remaining tests call pure functions with fixed values.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { findCoinTypes, getPopularCoinsService, type PopularCoin } from '@/services/market/popularCoins';
import {
  FollowinNoDataError,
  getFollowinNewsService,
  mapFollowinApiLang,
} from '@/services/news/followinNewsService';
import {
  addHiddenOpenAppButtonParamIfSupported,
  filterRecentArticles,
  isSameLanguage,
} from '@/services/news/relatedNews';
import { defaultMarketFilter, MarketCategoryFilter } from '@/state/marketFilter';
import { abbreviateFiatValue } from '@/ui/numbers/abbreviateFiatValue';
import { DAY, MINUTE } from '@/utils/time';
import { toTrendsList } from './trends';

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
});
// The exact request counts in the caching test rely on starting from reset services.
beforeEach(() => services.reset());
afterAll(() => services.close());

// Languages without news of their own fall back to English. For Chinese the region or script
// decides: TW and Hant give traditional characters, and an unknown region gives simplified ones.
test.each([
  ['en-US', 'en'],
  ['fr-FR', 'en'],
  ['ko', 'ko'],
  ['zh', 'zh-Hans'],
  ['zh-XX', 'zh-Hans'],
  ['zh-TW', 'zh-Hant'],
  ['zh-Hant-HK', 'zh-Hant'],
])('news for the language %s are in %s', (locale, language) => {
  expect(mapFollowinApiLang(locale)).toBe(language);
});

test('news titles are in the user’s language', async () => {
  const [korean] = await getFollowinNewsService().loadNewsList('ko');
  const [english] = await getFollowinNewsService().loadNewsList('en');
  expect(korean?.title).toBe(`[ko] ${english?.title}`);
});

test('an empty reply of the news service is an error with its reason', async () => {
  // The status is 200, so the failure has to be recognised from the missing data in the body.
  const body = { code: 4290, msg: 'slow down', data: null };
  await services.fail({ path: '/news', status: 200, body });
  const failure = await getFollowinNewsService()
    .loadNewsList('en')
    .catch(error => error);
  expect(failure).toBeInstanceOf(FollowinNoDataError);
  expect(failure).toMatchObject({ code: 4290, msg: 'slow down' });
});

test('related news are at most three days old, in the user’s language, the newest first', () => {
  // A fixed time makes the limit exact: an age of three days is kept, and one millisecond more is
  // dropped. The article of age 5 comes second in the result's input order but first in the
  // result.
  const now = 10 * DAY;
  const article = (age: number) => ({
    publishedAtMillis: now - age,
    title: '',
    url: '',
    sourceLang: '',
    tags: [],
  });
  const kept = filterRecentArticles([article(3 * DAY), article(3 * DAY + 1), article(5)], now);
  expect(kept.map(({ publishedAtMillis }) => now - publishedAtMillis)).toEqual([5, 3 * DAY]);
  expect(isSameLanguage('zh-Hans', 'zh-TW')).toBe(true);
  expect(isSameLanguage('ko', 'en-US')).toBe(false);
});

test('the market lists each known coin once, with all of its chains', async () => {
  const coins = await getPopularCoinsService().getPopularCoins(defaultMarketFilter);
  // The second argument is the fiat rate, so the ETH row must show twice the coin's
  // `currentPrice`.
  const rows = toTrendsList(coins, '2');
  const types = rows.map(({ coinType }) => coinType);
  expect(types).toContain(CoinType.ETH);
  expect(new Set(types).size).toBe(types.length);
  // NEWCOIN is in the service's reply but must be missing from the rows, which shows that
  // `toTrendsList` drops coins the app doesn't know.
  expect(coins.some(({ symbol }) => symbol === 'NEWCOIN')).toBe(true);
  expect(rows.some(({ symbol }) => symbol === 'NEWCOIN')).toBe(false);
  expect(rows.find(({ symbol }) => symbol === 'USDC')?.tokens.length).toBeGreaterThan(3);
  const ether = coins.find(({ symbol }) => symbol === 'ETH');
  expect(Number(rows.find(({ coinType }) => coinType === CoinType.ETH)?.fiatAmount)).toBeCloseTo(
    2 * (ether?.currentPrice ?? 0),
  );
});

test('the chains of a popular coin may also come as a list', async () => {
  // The address is in mixed case and must still lead to the known token.
  const platforms = [{ networkId: 'ETH', contractAddress: '0xdAC17F958D2ee523a2206206994597C13D831ec7' }];
  const body = {
    data: { popularCoins: [{ symbol: 'USDT', name: 'Tether', assetType: 'TOKEN', platforms }] },
  };
  await services.fail({ path: '/api', status: 200, body });
  const [tether] = await getPopularCoinsService().queryPopularCoins(defaultMarketFilter);
  expect(findCoinTypes(tether as PopularCoin)).toEqual([CoinType.ETH_USDT]);
});

test('a loaded list is reused for five minutes, and longer while offline, with its time', async () => {
  const memes = { ...defaultMarketFilter, category: MarketCategoryFilter.Meme };
  const known = await getPopularCoinsService().getPopularCoins(memes);
  // From here on the service is down, so equal results can only come from the stored list.
  await services.fail({ path: '/api', status: 503 });
  expect(await getPopularCoinsService().getPopularCoins(memes)).toEqual(known);
  expect(await services.requests('/api')).toHaveLength(1);
  // `true` skips the five-minute reuse. The second request proves that the service was asked, and
  // its failure still yields the stored list.
  expect(await getPopularCoinsService().getPopularCoins(memes, true)).toEqual(known);
  expect(await services.requests('/api')).toHaveLength(2);
  // The list was loaded moments ago, so it has no time to show yet.
  expect(await getPopularCoinsService().findOldListTime(memes)).toBeUndefined();
  const loadedAt = Date.now();
  // Six minutes is past the five-minute limit, so the list now counts as old and its loading time
  // is returned.
  vi.spyOn(Date, 'now').mockReturnValue(loadedAt + 6 * MINUTE);
  expect(await getPopularCoinsService().findOldListTime(memes)).toBeLessThanOrEqual(loadedAt);
  // With the clock set back a day the list seems to come from the future. It must count as old
  // too, or it would pass as fresh until the clock caught up.
  vi.spyOn(Date, 'now').mockReturnValue(loadedAt - DAY);
  expect(await getPopularCoinsService().findOldListTime(memes)).toBeLessThanOrEqual(loadedAt);
  // Without this, later tests would run with the clock a day behind.
  vi.restoreAllMocks();
});

// The unit is chosen before rounding: 999.999 stays below the thousands and becomes 1000.00, not
// 1.00K. Text that isn't a number gives a plain 0 without decimals.
test.each([
  [0, '0.00'],
  [999.999, '1000.00'],
  [1234, '1.23K'],
  ['1234567', '1.23M'],
  [-2_500_000, '-2.50M'],
  [3_456_789_012, '3.46B'],
  [1e12, '1.00T'],
  ['a lot', '0'],
])('%s is read as %s', (value, text) => {
  expect(abbreviateFiatValue(value)).toBe(text);
});

test('only the news service’s pages are asked to hide their own button', () => {
  expect(addHiddenOpenAppButtonParamIfSupported('https://www.followin.example/feed/1?a=b')).toBe(
    'https://www.followin.example/feed/1?a=b&mbtn=0',
  );
  expect(addHiddenOpenAppButtonParamIfSupported('https://other.example/1')).toBe('https://other.example/1');
});
