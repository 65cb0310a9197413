/*
 * Maps the filter's categories and orders to translation keys, which the chips and the sheets
 * share so that both show the same names.
 */
import { MarketCategoryFilter, MarketSortType } from '@/state/marketFilter';
import type { TextKey } from '@/ui/i18n/translations';

export interface FilterLabel {
  title: TextKey;
  subtitle?: TextKey;
}

/**
 * The Record type makes a new category fail to compile until it has a label here. All uses the
 * text for hot coins.
 */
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
