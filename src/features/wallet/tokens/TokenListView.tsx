import { type ReactElement, useCallback } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import type { UiWalletItem } from '@/services/wallets/walletRows';
import type { PullToRefreshProps } from '@/ui/list/PullToRefreshLayout';
import { RecyclerView } from '@/ui/list/RecyclerView';
import { height } from '@/ui/theme/scale';
import { useToggleSet } from '@/utils/hooks/useToggleSet';
import { DeprecatedWalletItem } from '../notices/DeprecatedWalletItem';
import type { ShownTab } from '../tabs/WalletTabSource';
import type { OnPressAddress } from './AddressList';
import { WalletItemView } from './WalletItemView';

interface Props extends PullToRefreshProps {
  walletItems: readonly UiWalletItem[];
  /** What stands above the coins and scrolls with them. */
  headerElement: ReactElement;
  /** What shows in place of the coins. */
  emptyElement?: ReactElement;
  /** What another feature shows in place of the coins. */
  shownTab?: ShownTab;
  fiatSymbol: string;
  onPressAddress?: OnPressAddress;
  onPressDeprecatedCoin: () => void;
}

const NONE: UiWalletItem[] = [];

export function TokenListView({
  walletItems,
  headerElement,
  emptyElement,
  shownTab,
  fiatSymbol,
  onPressAddress,
  onPressDeprecatedCoin,
  ...pullToRefresh
}: Props) {
  const [unfolded, toggle] = useToggleSet<CoinType>();
  const renderRow = useCallback(
    ({ item }: { item: UiWalletItem }) =>
      isDeprecatedCoin(item.coinType) ? (
        <DeprecatedWalletItem walletItem={item} onPress={onPressDeprecatedCoin} />
      ) : (
        <WalletItemView
          walletItem={item}
          isShowAddress={unfolded.has(item.coinType)}
          onToggle={toggle}
          onPressAddress={onPressAddress}
          fiatSymbol={fiatSymbol}
        />
      ),
    [unfolded, toggle, onPressAddress, onPressDeprecatedCoin, fiatSymbol],
  );
  const { tab, data, rowRenderer, emptyComponent, footerComponent, onEndReached } = shownTab ?? {
    data: emptyElement ? NONE : walletItems,
    rowRenderer: renderRow,
    emptyComponent: emptyElement,
  };
  return (
    // One list for all tabs: with a list of its own, each would begin the header anew.
    <RecyclerView
      {...pullToRefresh}
      canPullToRefresh
      data={data}
      rowRenderer={rowRenderer}
      listKey={tab}
      initialItemHeight={height.row}
      headerComponent={headerElement}
      emptyComponent={emptyComponent}
      footerComponent={footerComponent}
      onEndReached={onEndReached}
    />
  );
}
