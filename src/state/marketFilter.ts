/** What the market page can be narrowed to. The values are the backend's. */
export enum MarketCategoryFilter {
  All = 'ALL',
  Rwa = 'REAL_WORLD_ASSETS_RWA',
  TokenizedStock = 'TOKENIZED_STOCK',
  Defi = 'DECENTRALIZED_FINANCE_DEFI',
  Meme = 'MEME_TOKEN',
}

export enum MarketSortType {
  Volume = 'VOLUME',
  MarketCap = 'MARKET_CAP',
}

export enum MarketFilterSheet {
  Category = 'category',
  Sort = 'sort',
}

export interface MarketFilter {
  category: MarketCategoryFilter;
  sort: MarketSortType;
}

export const marketCategoryFilters = Object.values(MarketCategoryFilter);
export const marketSortTypes = Object.values(MarketSortType);
export const defaultMarketFilter: MarketFilter = {
  category: MarketCategoryFilter.All,
  sort: MarketSortType.Volume,
};

/** Translation keys. */
export interface FilterLabel {
  title: string;
  subtitle?: string;
}

export const marketCategoryLabelKeys: Record<MarketCategoryFilter, FilterLabel> = {
  [MarketCategoryFilter.All]: { title: 'market_con_category_hot' },
  [MarketCategoryFilter.Rwa]: { title: 'market_con_category_rwa' },
  [MarketCategoryFilter.TokenizedStock]: { title: 'market_con_category_tokenizedStock' },
  [MarketCategoryFilter.Defi]: { title: 'market_con_category_defi' },
  [MarketCategoryFilter.Meme]: { title: 'market_con_category_meme' },
};

export const marketSortLabelKeys: Record<MarketSortType, FilterLabel> = {
  [MarketSortType.Volume]: { title: 'market_con_sort_volume', subtitle: 'market_con_sort_desc' },
  [MarketSortType.MarketCap]: { title: 'market_con_sort_marketCap', subtitle: 'market_con_sort_desc' },
};
