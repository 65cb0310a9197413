/*
 * Names the coin categories, sort orders and empty states of the market and news lists in Russian.
 */
import type { market as english } from '../en/market';

/**
 * The value under market_con_category_hot means all coins, despite the key, so translate from the
 * text and not from the name. market_empty_des sends the user to the choice of categories above
 * the list, so it depends on that layout.
 */
export const market: Record<keyof typeof english, string> = {
  popular_trading_cryptocurrencies: 'Монеты',
  blockchain_events: 'Новости',
  market_con_category_hot: 'Все монеты',
  market_con_category_rwa: 'Реальные активы',
  market_con_category_tokenizedStock: 'Акции',
  market_con_category_defi: 'DeFi',
  market_con_category_meme: 'Мемы',
  market_con_sort_volume: 'Объём торгов',
  market_con_sort_marketCap: 'Капитализация',
  market_con_sort_desc: 'По убыванию',
  market_con_title_category: 'Показать',
  market_empty_title: 'Сегодня здесь пусто',
  market_empty_des: 'Выберите вверху другой вид монет.',
  news_empty_title: 'Новостей нет',
  news_empty_des: 'Загляните позже.',
};
