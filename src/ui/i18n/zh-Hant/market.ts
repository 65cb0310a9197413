/*
 * Supplies the Traditional Chinese texts for the market page: coin categories, sort orders, news
 * and what to show when a list is empty.
 */
import type { market as english } from '../en/market';

/**
 * Some keys don't match their text: `market_con_category_hot` reads as all coins, not as a
 * selection of popular ones.
 */
export const market: Record<keyof typeof english, string> = {
  popular_trading_cryptocurrencies: '幣種',
  blockchain_events: '新聞',
  market_con_category_hot: '所有幣種',
  market_con_category_rwa: '現實世界資產',
  market_con_category_tokenizedStock: '股票',
  market_con_category_defi: 'DeFi',
  market_con_category_meme: '迷因幣',
  market_con_sort_volume: '成交量最高',
  market_con_sort_marketCap: '市值最高',
  market_con_sort_desc: '由高到低',
  market_con_title_category: '顯示',
  market_empty_title: '今天這裡沒有內容',
  market_empty_des: '請在上方選擇其他類別。',
  news_empty_title: '沒有新聞',
  news_empty_des: '請稍後再來看看。',
};
