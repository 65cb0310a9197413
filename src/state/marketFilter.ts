/** The market page's filters. The values are the backend's. */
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

/**
 * Lists the values in the order the enum declares them, starting with 'ALL', so reordering its
 * members reorders this list. String enums add no reverse entries.
 */
export const marketCategoryFilters = Object.values(MarketCategoryFilter);
/**
 * Also in declared order: 'VOLUME' comes before 'MARKET_CAP'.
 */
export const marketSortTypes = Object.values(MarketSortType);
export const defaultMarketFilter: MarketFilter = {
  category: MarketCategoryFilter.All,
  sort: MarketSortType.Volume,
};
