/*
 * Gives the Spanish text for the market page: coin categories, sort orders, news and the messages
 * for empty lists.
 */
import type { market as english } from '../en/market';

/**
 * market_empty_des tells the user to choose another type above, so it suits a layout with the
 * category picker over the list.
 */
export const market: Record<keyof typeof english, string> = {
  popular_trading_cryptocurrencies: 'Monedas',
  blockchain_events: 'Noticias',
  market_con_category_hot: 'Todas las monedas',
  market_con_category_rwa: 'Activos reales',
  market_con_category_tokenizedStock: 'Acciones',
  market_con_category_defi: 'DeFi',
  market_con_category_meme: 'Memes',
  market_con_sort_volume: 'Más negociadas',
  market_con_sort_marketCap: 'Más grandes',
  market_con_sort_desc: 'De mayor a menor',
  market_con_title_category: 'Mostrar',
  market_empty_title: 'Hoy no hay nada aquí',
  market_empty_des: 'Elige arriba otro tipo de moneda.',
  news_empty_title: 'No hay noticias',
  news_empty_des: 'Vuelve a mirar más tarde.',
};
