/*
 * Arabic labels for browsing coins by kind and order, plus the headings and empty states of the
 * coin list and the news.
 */
import type { market as english } from '../en/market';

/**
 * The hot category reads as all coins here, so its text doesn't narrow the list the way the other
 * categories do. The direction label is separate from the volume and market value labels.
 */
export const market: Record<keyof typeof english, string> = {
  popular_trading_cryptocurrencies: 'العملات',
  blockchain_events: 'الأخبار',
  market_con_category_hot: 'كل العملات',
  market_con_category_rwa: 'أصول حقيقية',
  market_con_category_tokenizedStock: 'أسهم',
  market_con_category_defi: 'DeFi',
  market_con_category_meme: 'عملات الميم',
  market_con_sort_volume: 'الأكثر تداولًا',
  market_con_sort_marketCap: 'الأكبر قيمة',
  market_con_sort_desc: 'من الأعلى إلى الأدنى',
  market_con_title_category: 'إظهار',
  market_empty_title: 'لا شيء هنا اليوم',
  market_empty_des: 'اختر نوعًا آخر من العملات أعلاه.',
  news_empty_title: 'لا أخبار',
  news_empty_des: 'عُد لاحقًا.',
};
