/*
 * Renders the two sheets for filtering the market list and writes the choice to the store. Which
 * sheet is visible is also in the store, set by the chips of MarketFilterRowView, and as it is a
 * single value the two are never open together.
 */
import { useDispatch } from 'react-redux';
import { flowActions, useMarketFilter, useVisibleMarketFilterSheet } from '@/state/flow';
import {
  type MarketFilter,
  MarketFilterSheet,
  marketCategoryFilters,
  marketSortTypes,
} from '@/state/marketFilter';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SortOptionSheet } from '@/ui/modal/SortOptionSheet';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import { type FilterLabel, marketCategoryLabelKeys, marketSortLabelKeys } from './filterLabels';

/** The sheets in which category and order are selected. */
export function MarketFilterSheetsContainer() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const filter = useMarketFilter();
  const sheet = useVisibleMarketFilterSheet();
  const close = () => void dispatch(flowActions.marketFilterSheetHidden());
  // Lays the changed field over the current filter, so choosing an order keeps the category and
  // the other way round.
  const change = (changed: Partial<MarketFilter>) =>
    dispatch(flowActions.marketFilterChanged({ ...filter, ...changed }));
  // The visible sheet is kept in the store, so it has to be reset on leaving or it would show
  // again on return.
  useUnmountEffect(close);

  // The type parameter ties values to labels: a value without a label doesn't compile, and
  // onSelect gets the exact type back. Subtitles are optional and stay undefined if there is no
  // key.
  const toItems = <Value extends string>(values: readonly Value[], labels: Record<Value, FilterLabel>) =>
    values.map(value => {
      const { title, subtitle } = labels[value];
      return { value, title: t(title), subtitle: subtitle && t(subtitle) };
    });
  return (
    <>
      <SortOptionSheet
        title={t('market_con_title_category')}
        visible={sheet === MarketFilterSheet.Category}
        onClose={close}
        items={toItems(marketCategoryFilters, marketCategoryLabelKeys)}
        selectedValue={filter.category}
        onSelect={category => change({ category })}
      />
      <SortOptionSheet
        title={t('cmm_sortBy')}
        visible={sheet === MarketFilterSheet.Sort}
        onClose={close}
        items={toItems(marketSortTypes, marketSortLabelKeys)}
        selectedValue={filter.sort}
        onSelect={sort => change({ sort })}
      />
    </>
  );
}
