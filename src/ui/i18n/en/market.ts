/** What coins cost, and what is said of them. */
export const market = {
  popular_trading_cryptocurrencies: 'Coins',
  blockchain_events: 'News',
  market_con_category_hot: 'All coins',
  market_con_category_rwa: 'Real-world assets',
  market_con_category_tokenizedStock: 'Stocks',
  market_con_category_defi: 'DeFi',
  market_con_category_meme: 'Memes',
  market_con_sort_volume: 'Most traded',
  market_con_sort_marketCap: 'Largest',
  market_con_sort_desc: 'High to low',
  market_con_title_category: 'Show',
  market_empty_title: 'Nothing here today',
  market_empty_des: 'Choose another category above.',
  news_empty_title: 'No news',
  news_empty_des: 'Check back later.',
} as const;
