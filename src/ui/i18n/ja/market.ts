/*
 * Supplies the Japanese wording for a coin list with category filters and sort orders, and for a
 * news list, including what each shows when it is empty.
 */
import type { market as english } from '../en/market';

/**
 * The Record type takes its keys from the English table, so a key missing here, or one that
 * English lacks, fails to compile. The wording itself is unchecked: a value may be any string. Go
 * by the text rather than the key when reusing an entry; market_con_category_hot, for instance,
 * reads "all coins", not "popular".
 */
export const market: Record<keyof typeof english, string> = {
  popular_trading_cryptocurrencies: 'コイン',
  blockchain_events: 'ニュース',
  market_con_category_hot: 'すべてのコイン',
  market_con_category_rwa: '現実資産（RWA）',
  market_con_category_tokenizedStock: '株式',
  market_con_category_defi: 'DeFi',
  market_con_category_meme: 'ミーム',
  market_con_sort_volume: '取引高順',
  market_con_sort_marketCap: '時価総額順',
  market_con_sort_desc: '高い順',
  market_con_title_category: '表示するコイン',
  market_empty_title: '今日は何もありません',
  market_empty_des: '上で別の種類のコインを選んでください。',
  news_empty_title: 'ニュースはありません',
  news_empty_des: 'しばらくしてから、もう一度ご覧ください。',
};
