/*
 * Gives the Korean labels for the coin market list, its category and sort choices, and the empty
 * states of the market and news lists.
 */
import type { market as english } from '../en/market';

/**
 * Go by the text, not the key: market_con_category_hot reads 'all coins' and blockchain_events
 * reads 'news'. The descending label '높은 순' names no quantity, so it suits both volume and market
 * cap.
 */
export const market: Record<keyof typeof english, string> = {
  popular_trading_cryptocurrencies: '코인',
  blockchain_events: '뉴스',
  market_con_category_hot: '모든 코인',
  market_con_category_rwa: '실물 자산',
  market_con_category_tokenizedStock: '주식',
  market_con_category_defi: 'DeFi',
  market_con_category_meme: '밈',
  market_con_sort_volume: '거래량',
  market_con_sort_marketCap: '시가총액',
  market_con_sort_desc: '높은 순',
  market_con_title_category: '표시할 코인',
  market_empty_title: '오늘은 표시할 코인이 없어요',
  market_empty_des: '위에서 다른 종류의 코인을 선택하세요.',
  news_empty_title: '뉴스가 없어요',
  news_empty_des: '나중에 다시 확인하세요.',
};
