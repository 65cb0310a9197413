/*
 * Labels the market page with its categories, sort orders and news.
 */
import type { market as english } from '../en/market';

/**
 * The empty list points to the categories above, while empty news can only ask to come back later.
 */
export const market: Record<keyof typeof english, string> = {
  popular_trading_cryptocurrencies: '币种',
  blockchain_events: '资讯',
  market_con_category_hot: '全部币种',
  market_con_category_rwa: '真实世界资产',
  market_con_category_tokenizedStock: '股票',
  market_con_category_defi: 'DeFi',
  market_con_category_meme: 'Meme 币',
  market_con_sort_volume: '成交额',
  market_con_sort_marketCap: '市值',
  market_con_sort_desc: '从高到低',
  market_con_title_category: '显示',
  market_empty_title: '今天没有内容',
  market_empty_des: '请在上方选择其他类别。',
  news_empty_title: '暂无资讯',
  news_empty_des: '请稍后再看。',
};
