/*
 * Shows the market list for the filter in the store, with the filter chips above it. A press on a
 * row puts the coin in the store, from where MarketPageMarketDataModalContainer opens its sheet.
 * If the list couldn't be refreshed, a notice with its age and a retry is added.
 */
import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { flowActions, useMarketFilter } from '@/state/flow';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { OldRows, TaskList } from '@/ui/list/TaskList';
import { useFiatNarrowSymbol } from '@/ui/numbers/useFiatSymbol';
import type { UiTrendsItem } from '../trends';
import { MarketFilterRowView } from './MarketFilterRowView';
import { TrendsItem } from './TrendsItem';
import { useGetMarketTrendsDataUseCase } from './useGetMarketTrendsDataUseCase';

/** The list of popular coins. */
export function PopularCurrenciesContainer() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const filter = useMarketFilter();
  const fiatSymbol = useFiatNarrowSymbol();
  const task = useGetMarketTrendsDataUseCase(filter);
  // Keeps its identity until the currency symbol changes, so that other renders don't hand the
  // list a new renderer. The ranking counts from 1: the row with index 0 is number 1.
  const rowRenderer = useCallback(
    ({ item, index }: { item: UiTrendsItem; index: number }) => (
      <TrendsItem
        trendsItem={item}
        fiatSymbol={fiatSymbol}
        onPress={() => dispatch(flowActions.marketCoinPanelShown({ coin: item, ranking: index + 1 }))}
      />
    ),
    [dispatch, fiatSymbol],
  );
  return (
    <>
      <MarketFilterRowView {...filter} />
      <TaskList
        task={task}
        rowRenderer={rowRenderer}
        listKey={`${filter.category} ${filter.sort}`}
        empty={
          <EmptyState
            icon="chart-no-axes-column"
            title={t('market_empty_title')}
            description={t('market_empty_des')}
          />
        }
      />
      {task.oldSince && (
        <OldRows knownAt={task.oldSince} isLoading={task.loading} onRetry={() => void task.fetch()} />
      )}
    </>
  );
}
