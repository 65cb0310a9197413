/*
 * Wraps CoinListView in a sheet and adds an optional search by a service. The typed text lives
 * here and reaches the service after a pause; the service's keyword, loading and error then decide
 * what stands in the list's place when nothing matches. Closing the sheet, by hand or by a
 * selection, clears the text.
 */
import { type ComponentProps, type ReactElement, useEffect, useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { Late } from '@/ui/late/Late';
import { FailedState } from '@/ui/list/FailedState';
import { LoadingPage } from '@/ui/list/LoadingShape';
import { Sheet } from '@/ui/modal/Sheet';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import type { Task } from '@/utils/hooks/useTask';
import { CoinListView } from './CoinListView';
import type { UiCoinItem } from './uiCoinItem';

/** Debounces the search. */
const SEARCH_PAUSE_MS = 500;

/** A service that finds coins which aren't in the list. */
export interface CoinSearch extends Pick<Task<[], unknown>, 'loading' | 'error' | 'tryAgain'> {
  /** What it has been asked for. */
  keyword: string;
  /** Called with the typed text after the debounce. */
  setKeyword: (text: string) => void;
}

interface Props<Coin extends UiCoinItem> extends Pick<ComponentProps<typeof Sheet>, 'testIds'> {
  coins: readonly Coin[];
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  onClickCoin: (coinType: CoinType, coin: Coin) => void;
  title: string;
  placeHolderText?: string;
  search?: CoinSearch;
  hideBalance?: boolean;
  figmaModalHeight?: number;
  emptyViewComponent?: ReactElement;
  notFoundHint?: ReactElement;
}

/** A sheet for selecting a coin. It closes after the selection. */
export function CoinSelectorModal<Coin extends UiCoinItem>({
  isVisible,
  setIsVisible,
  onClickCoin,
  title,
  search,
  figmaModalHeight = 808,
  testIds,
  ...list
}: Props<Coin>) {
  // A closed sheet, or one without balances, reports no coins. The hook itself is still called on
  // every render, as React demands.
  const hasBalances = isVisible && !list.hideBalance;
  useShownCoins(...(hasBalances ? list.coins.map(({ coinType }) => coinType) : []));
  const height = useModalViewHeight({ figmaModalHeight });
  const [text, setText] = useState('');
  // The timer reads the function when it fires, so the effect needn't depend on setKeyword.
  // Otherwise a parent that passes a new function on each render would keep restarting the pause.
  const latest = useLatestRef(search?.setKeyword);
  useEffect(() => {
    // Each change of the text cancels the timer before it: typing “a”, “ab”, “abc” within the
    // pause asks only for “abc”. An empty text is passed on as well, also after mounting.
    const timer = setTimeout(() => latest.current?.(text), SEARCH_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [text, latest]);
  // Until the keyword equals the text, the service's answer belongs to an earlier one. With “abc”
  // typed and “ab” asked for, the list shows the loading page rather than a failure or “nothing
  // found” for “ab”.
  const isSearching = !!search && (search.loading || search.keyword !== text);
  const close = () => {
    setText('');
    setIsVisible(false);
  };
  return (
    <Sheet visible={isVisible} title={title} onClose={close} style={{ height }} testIds={testIds}>
      <Late>
        <CoinListView
          {...list}
          queryText={text}
          onQueryTextChanged={setText}
          unknownView={
            isSearching ? (
              <LoadingPage count={4} />
            ) : search?.error ? (
              <FailedState onRetry={() => void search.tryAgain()} />
            ) : undefined
          }
          onClickCoin={(coinType, coin) => {
            // Closes first, so if the callback sets the visibility itself, its value is the last
            // one set.
            close();
            onClickCoin(coinType, coin);
          }}
        />
      </Late>
    </Sheet>
  );
}
