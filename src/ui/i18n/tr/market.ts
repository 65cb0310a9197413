/*
 * Contains the Turkish labels for a market list with its categories, sort choices and news, along
 * with the texts for empty results.
 */
import type { market as english } from '../en/market';

/**
 * market_con_sort_desc names only the direction, high to low, so it reads correctly beside either
 * volume or market value. market_empty_des points to a choice above it, which ties it to the
 * layout.
 */
export const market: Record<keyof typeof english, string> = {
  popular_trading_cryptocurrencies: 'Coinler',
  blockchain_events: 'Haberler',
  market_con_category_hot: 'Tüm coinler',
  market_con_category_rwa: 'Gerçek dünya varlıkları',
  market_con_category_tokenizedStock: 'Hisseler',
  market_con_category_defi: 'DeFi coinleri',
  market_con_category_meme: 'Meme coinler',
  market_con_sort_volume: 'İşlem hacmi',
  market_con_sort_marketCap: 'Piyasa değeri',
  market_con_sort_desc: 'Yüksekten düşüğe',
  market_con_title_category: 'Göster',
  market_empty_title: 'Bugün burada bir şey yok',
  market_empty_des: 'Yukarıdan başka bir coin türü seçin.',
  news_empty_title: 'Haber yok',
  news_empty_des: 'Sonra yeniden bakın.',
};
