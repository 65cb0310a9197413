/*
 * Lists the transactions of the current wallet, narrowed to the coins of its filter. The entries
 * come from useHistoryUseCase together with the state of the request, toRows adds the day
 * headings, and ListPage draws the result. The filter is kept in the store: a change there arrives
 * as new coinTypes, which asks again and starts a new list. A tap on a row hands its whole entry
 * to the detail page.
 */
import { useCallback, useMemo, useRef } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { getUpdatedAtDate, type HistoryEntity } from '@/database/transactions/historyEntity';
import { compositeKeyOf } from '@/database/transactions/transactionMapper';
import { TokenHint } from '@/features/addCoins/TokenHint';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useCheckWallet } from '@/features/pageActions/useCheckWallet';
import { listsOnlySent } from '@/services/history/settlePending';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { trackViewedEvent } from '@/services/tracking/pages';
import { flowActions } from '@/state/flow';
import { useRouteShownEffect } from '@/state/route';
import { getStore } from '@/state/store';
import { TextButton } from '@/ui/button/TextButton';
import { useInSightEffect } from '@/ui/hooks/screenFocus';
import { useMinute } from '@/ui/hooks/useMinute';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { ListPage } from '@/ui/list/ListPage';
import { runAfterNextFrame } from '@/utils/interactions';
import { reuseEqual } from '@/utils/objects';
import { RouteName } from '@/utils/routeName.table';
import { HistoryFilterModalContainer } from './HistoryFilterModalContainer';
import { HistoryItem } from './HistoryItem';
import {
  getNetworkSymbolsForTracking,
  useEnabledWalletEntities,
  useFilteredCoinTypes,
  useUpdateFilterOptionsByWalletEntitiesEffect,
} from './historyFilter';
import { dayOf, toDayText } from './historyItem';
import { useFetchOnceListed } from './useFetchOnceListed';
import { useHistoryUseCase } from './useHistoryUseCase';

/**
 * What the list draws for one entry. Rows are compared by value between renders, so the text of
 * the heading is part of the row: when it changes, that row alone counts as new.
 */
interface Row {
  key: string;
  historyEntity: HistoryEntity;
  dayText?: string;
}

/** The first entry of each day gets the date as a heading. */
function toRows(entities: readonly HistoryEntity[], now: number): Row[] {
  // Each entry is compared only with the one before it, so the entries have to come ordered by
  // time. Two entries of one day and a third of another give two headings; the same three with the
  // odd one in the middle would give three.
  let lastDay = '';
  return entities.map(historyEntity => {
    const { timestamp } = historyEntity;
    const day = dayOf(getUpdatedAtDate(timestamp));
    const isNewDay = day !== lastDay;
    lastDay = day;
    return {
      key: compositeKeyOf(historyEntity),
      historyEntity,
      dayText: isNewDay ? toDayText(timestamp, now) : undefined,
    };
  });
}

/**
 * Without a filter, the text for an empty wallet is used. A filter of exactly one coin gets its
 * own text if listsOnlySent holds for that coin. With two or more coins the general text for
 * filters is used, even if one of them is such a coin.
 */
function emptyTextOf(coinTypes: readonly CoinType[]): TextKey {
  const [coinType, other] = coinTypes;
  if (!coinType) return 'tv_history_empty_view_str';
  return !other && listsOnlySent(coinType) ? 'history_des_onlySent' : 'history_emptyFiltered_des';
}

/**
 * Needs nothing from a render, so the header button and the empty state share this one function.
 */
const showFilter = () => getStore().dispatch(flowActions.historyFilterModalShown());

/** The transaction history of the current wallet. */
export function HistoryScreen() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const coinTypes = useFilteredCoinTypes();
  const wallets = useEnabledWalletEntities();
  const { data, knownAt, ...task } = useHistoryUseCase({ coinTypes });
  const { fetch, loading, error } = task;
  // "Today" is yesterday for who opens the application again the next morning.
  const now = useMinute();
  // Keeps the identity of unchanged rows, so that loading more doesn't re-render them.
  const drawn = useRef<Row[]>([]);
  // The ref holds the rows of the last calculation, for reuseEqual to compare the new ones with.
  // The current minute is a dependency because headings such as “Today” go out of date while the
  // entries stay the same.
  const rows = useMemo(() => {
    drawn.current = reuseEqual(drawn.current, toRows(data, now));
    return drawn.current;
  }, [data, now]);
  useUpdateFilterOptionsByWalletEntitiesEffect();
  // Also when the user comes back. New coins may be outdated.
  useInSightEffect(() => runAfterNextFrame(fetch), coinTypes.join());
  // Without a filter, the coins of all enabled wallets count as shown. With a filter of two coins,
  // only those two do.
  useShownCoins(...(coinTypes.length ? coinTypes : wallets.map(({ coinType }) => coinType)));
  // Takes the addresses of all enabled wallets, whatever the filter is.
  useFetchOnceListed(
    wallets.flatMap(({ addresses }) => addresses),
    fetch,
  );
  // The symbols are narrowed to the filter, too: with one coin chosen, only wallets of that coin
  // are reported.
  useRouteShownEffect(RouteName.HISTORY, fromRouteName =>
    trackViewedEvent({
      eventName: ViewedEventName.HISTORY_VIEW,
      fromRouteName,
      currentRouteName: RouteName.HISTORY,
      extraProperties: {
        network_symbols: getNetworkSymbolsForTracking(wallets, coinTypes),
        filter: coinTypes.length ? 'on' : 'off',
      },
    }),
  );
  // Only offered while no filter is set. An empty result under a filter leads to the filter
  // instead, as there may well be payments of other coins.
  const openReceive = useCheckWallet()(() => navigation.navigate('RECEIVE_SELECT_COIN'));
  const openDetail = useCallback(
    (historyEntity: HistoryEntity) => navigation.navigate('HISTORY_DETAIL', { historyEntity }),
    [navigation],
  );
  // The modal stands beside the list, not in it. A changed filter gives the list a new key and so
  // mounts it anew, which would otherwise hit the modal as well.
  return (
    <>
      <ListPage
        // A new filter starts at the top of the list.
        key={coinTypes.join()}
        titleKey="history_title"
        headerEnd={
          <TextButton
            textKey={coinTypes.length ? 'history_btn_filtered' : 'history_btn_filter'}
            testId="history_filter"
            onClicked={showFilter}
          />
        }
        // Stored entries are shown at once. "Empty" is only shown after a successful request.
        task={{ ...task, data: rows.length || !(loading || error) ? rows : undefined }}
        empty={
          <>
            <EmptyState
              icon="clock"
              title={t(coinTypes.length ? 'history_emptyFiltered_title' : 'history_empty_title')}
              description={t(emptyTextOf(coinTypes))}
              buttonText={t(coinTypes.length ? 'history_btn_changeFilter' : 'wallet_btn_receive')}
              onPress={coinTypes.length ? showFilter : openReceive}
            />
            {!coinTypes.length && <TokenHint />}
          </>
        }
        knownAt={knownAt}
        rowRenderer={({ item }) => (
          <HistoryItem historyEntity={item.historyEntity} dayText={item.dayText} onPress={openDetail} />
        )}
      />
      <HistoryFilterModalContainer />
    </>
  );
}
