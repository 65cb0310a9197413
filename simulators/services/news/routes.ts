/** News about coins from a third party, and the pages of its articles. */
import { DAY, HOUR } from '@/utils/time';
import { simulatedSettings } from '../../settings';
import { pageOf } from '../pages/page';
import type { Route, ServiceReply, ServiceRequest } from '../server';

const SITE = 'followin';
const pageUrl = (id: number) => `https://${SITE}.example/feed/${id}`;

/**
 * The position in this list becomes the article's ID, which goes into its link and its page's
 * path, so a reordering moves the pages. An empty symbol marks an article about no particular
 * coin.
 */
const ARTICLES = [
  ['Bitcoin fees fall to their lowest level in a year', 'BTC'],
  ['What the next upgrade of Ethereum changes for wallets', 'ETH'],
  ['Solana validators agree on a new fee market', 'SOL'],
  ['How to tell a real token from a copy', ''],
  ['A quiet week for stable coins', 'USDT'],
  ['Why a recovery phrase belongs on paper', ''],
  ['Ripple’s ledger gets lending without middlemen', 'XRP'],
].map(([title = '', symbol], id) => ({ id, title, symbol }));

/**
 * The change in percent is made up from the symbol's length, so it stays the same between runs:
 * BTC gives 21 % 5 = 1, USDT 28 % 5 = 3.
 */
const tagsOf = (symbol: string | undefined) => [
  { type: 'topic', symbol: 'Market' },
  ...(symbol ? [{ type: 'token', symbol, logo: '', percent_change_24h: (symbol.length * 7) % 5 }] : []),
];

/**
 * A wrong key is told only by the code in the body, as no status is set, and `find` does not run
 * then.
 */
const answer =
  (find: (request: ServiceRequest) => object[]): Route['answer'] =>
  (request): ServiceReply =>
    request.query.get('apikey') === simulatedSettings.followinApiKey
      ? { body: { code: 2000, msg: 'ok', data: { list: find(request) } } }
      : { body: { code: 4010, msg: 'wrong apikey', data: null } };

export const newsRoutes: Route[] = [
  {
    method: 'GET',
    path: '/news/open/feed/list/trending',
    answer: answer(({ query }) =>
      ARTICLES.map(({ id, title, symbol }) => ({
        title,
        // Shows which language was requested.
        translated_title: query.get('lang') === 'en' ? null : `[${query.get('lang')}] ${title}`,
        page_url: pageUrl(id),
        thumb: '',
        tags: tagsOf(symbol),
      })),
    ),
  },
  {
    method: 'POST',
    path: '/news/open/search/feed',
    answer: answer(({ body, query }) => {
      // Nothing is filtered: any keyword finds all the articles, and it is put before each title
      // and into the token tag.
      const { keyword } = body as { keyword: string };
      // Ages count back from the moment of the request: the first article is 5 hours old, the
      // sixth 30 hours, the seventh 4 days.
      return ARTICLES.map(({ id, title }, place) => ({
        title: `${keyword}: ${title}`,
        source_url: pageUrl(id),
        source_lang: query.get('lang'),
        // The last one is too old to be news.
        publish_time: Date.now() - (place < 6 ? (place + 1) * 5 * HOUR : 4 * DAY),
        tags: tagsOf(keyword),
      }));
    }),
  },
  ...ARTICLES.map(({ id, title }) =>
    pageOf(SITE, `/feed/${id}`, {
      title,
      body: `<h1>${title}</h1><p>Nobody who writes to you first needs your recovery phrase.</p>`,
    }),
  ),
];
