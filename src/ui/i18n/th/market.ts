/*
 * Gives the Thai labels for the coin market and news lists, including category filters, sort
 * orders and empty states.
 */
import type { market as english } from '../en/market';

/**
 * market_con_category_hot reads as "all coins" in Thai, so the key's last word is no guide to the
 * label's meaning.
 */
export const market: Record<keyof typeof english, string> = {
  popular_trading_cryptocurrencies: 'เหรียญ',
  blockchain_events: 'ข่าว',
  market_con_category_hot: 'ทุกเหรียญ',
  market_con_category_rwa: 'สินทรัพย์โลกจริง',
  market_con_category_tokenizedStock: 'หุ้น',
  market_con_category_defi: 'DeFi',
  market_con_category_meme: 'มีม',
  market_con_sort_volume: 'ซื้อขายมากสุด',
  market_con_sort_marketCap: 'ใหญ่สุด',
  market_con_sort_desc: 'มากไปน้อย',
  market_con_title_category: 'แสดง',
  market_empty_title: 'วันนี้ไม่มีรายการ',
  market_empty_des: 'เลือกเหรียญประเภทอื่นด้านบน',
  news_empty_title: 'ไม่มีข่าว',
  news_empty_des: 'กลับมาดูใหม่ภายหลัง',
};
