/*
 * French labels for a market list with categories and sort orders, plus a news section, including
 * what each shows when empty.
 */
import type { market as english } from '../en/market';

/**
 * Go by the values, since some keys suggest something else: market_con_category_hot reads
 * "Toutes", meaning no narrowing by category. The feminine plurals in the category and sort labels
 * agree with "cryptos", so a change of noun affects them too. market_empty_des points to the
 * categories "ci-dessus", which holds only while they sit above the list.
 */
export const market: Record<keyof typeof english, string> = {
  popular_trading_cryptocurrencies: 'Cryptos',
  blockchain_events: 'Actualités',
  market_con_category_hot: 'Toutes',
  market_con_category_rwa: 'Actifs réels',
  market_con_category_tokenizedStock: 'Actions',
  market_con_category_defi: 'DeFi',
  market_con_category_meme: 'Mèmes',
  market_con_sort_volume: 'Les plus échangées',
  market_con_sort_marketCap: 'Les plus grandes',
  market_con_sort_desc: 'Ordre décroissant',
  market_con_title_category: 'Afficher',
  market_empty_title: 'Rien ici aujourd’hui',
  market_empty_des: 'Choisissez une autre catégorie ci-dessus.',
  news_empty_title: 'Pas d’actualités',
  news_empty_des: 'Revenez plus tard.',
};
