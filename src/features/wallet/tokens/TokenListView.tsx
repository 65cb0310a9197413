import { type ReactElement, startTransition, useCallback, useRef } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import type { UiWalletItem } from '@/services/wallets/walletRows';
import { useMainCardId } from '@/state/currentCard';
import type { PullToRefreshProps } from '@/ui/list/PullToRefreshLayout';
import { RecyclerView } from '@/ui/list/RecyclerView';
import { height } from '@/ui/theme/scale';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useToggleSet } from '@/utils/hooks/useToggleSet';
import { DeprecatedWalletItem } from '../notices/DeprecatedWalletItem';
import type { ShownTab } from '../tabs/WalletTabSource';
import type { OnPressAddress } from './AddressList';
import { WalletItemView } from './WalletItemView';

interface Props extends PullToRefreshProps {
  walletItems: readonly UiWalletItem[];
  /** Above the coins. It scrolls with them. */
  headerElement: ReactElement;
  /** Below the coins, or below what is shown in their place. */
  footerElement: ReactElement;
  /** Shown if there are no coins. */
  emptyElement?: ReactElement;
  /** The list of another feature, in place of the coins. */
  shownTab?: ShownTab;
  fiatSymbol: string;
  onPressAddress: OnPressAddress;
  onPressDeprecatedCoin: () => void;
  onScroll: (offsetY: number) => void;
  /** The height above the tabs. */
  getHeaderHeight: () => number;
}

const NONE: UiWalletItem[] = [];

/** The list measures a row only some time after its height has changed. */
const MEASURED_AFTER_MS = 100;

export function TokenListView({
  walletItems,
  headerElement,
  footerElement,
  emptyElement,
  shownTab,
  fiatSymbol,
  onPressAddress,
  onPressDeprecatedCoin,
  onScroll,
  ...pullToRefresh
}: Props) {
  const cardId = useMainCardId();
  const [unfolded, toggle] = useToggleSet<CoinType>();
  const reveal = useRef<(index: number) => void>(undefined);
  const latest = useLatestRef({ walletItems, unfolded });
  const press = useCallback(
    (coinType: CoinType) => {
      // As a transition, because the list renders all of its rows.
      startTransition(() => toggle(coinType));
      if (latest.current.unfolded.has(coinType)) return;
      // Scrolls to the coin: its addresses could unfold below the visible area.
      const index = latest.current.walletItems.findIndex(item => item.coinType === coinType);
      setTimeout(() => reveal.current?.(index), MEASURED_AFTER_MS);
    },
    [toggle, latest],
  );
  const renderRow = useCallback(
    ({ item }: { item: UiWalletItem }) =>
      isDeprecatedCoin(item.coinType) ? (
        <DeprecatedWalletItem walletItem={item} onPress={onPressDeprecatedCoin} />
      ) : (
        <WalletItemView
          walletItem={item}
          isShowAddress={unfolded.has(item.coinType)}
          onToggle={press}
          onPressAddress={onPressAddress}
          fiatSymbol={fiatSymbol}
        />
      ),
    [unfolded, press, onPressAddress, onPressDeprecatedCoin, fiatSymbol],
  );
  const { tab, data, rowRenderer, emptyComponent, footerComponent, onEndReached } = shownTab ?? {
    data: emptyElement ? NONE : walletItems,
    rowRenderer: renderRow,
    emptyComponent: (
      <>
        {emptyElement}
        {footerElement}
      </>
    ),
    footerComponent: footerElement,
  };
  return (
    // One list for all tabs: with separate lists, each would mount the header again.
    <RecyclerView
      renderAheadOffset={4 * height.row}
      {...pullToRefresh}
      canPullToRefresh
      data={data}
      rowRenderer={rowRenderer}
      listKey={`${cardId} ${tab ?? ''}`}
      revealRef={reveal}
      initialItemHeight={height.row}
      headerComponent={headerElement}
      emptyComponent={emptyComponent}
      footerComponent={footerComponent}
      onEndReached={onEndReached}
      onScroll={(_, __, offsetY) => onScroll(offsetY)}
    />
  );
}
