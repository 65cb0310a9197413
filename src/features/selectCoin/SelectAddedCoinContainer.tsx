import { type ReactElement, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getTokenAddress } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import { EmptyWalletView } from '@/features/wallet/tokens/EmptyWalletView';
import { useCanHold, useCanSend } from '@/services/wallets/canHold';
import { useIsFirstRefresh, useIsWalletEmpty } from '@/services/wallets/useIsWalletEmpty';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { compareTwoBN2 } from '@/utils/decimal';
import { useSteadyOrder } from '@/utils/hooks/useSteadyOrder';
import { CoinListView } from './CoinListView';
import { mapUiCoinItem, type UiCoinItem, useFilterEnabledCoins } from './uiCoinItem';

interface Props {
  onClickCoin: (coinType: CoinType, coin: UiCoinItem) => void;
  /** For payments: only coins with a balance that the wallet can sign for can be selected. */
  disableNoBalanceItem?: boolean;
  /** If set, only these coins are listed. */
  coinTypes?: readonly CoinType[];
  /** Shown if the wallet has none of these coins. By default, a link for adding some. */
  emptyComponent?: ReactElement;
  /** Shown if a search finds none of them, in place of a note that says so. */
  renderNotFound?: (searchText: string) => ReactElement;
  /** Shown below the coins. */
  renderFooter?: (searchText: string) => ReactElement;
}

const byWorth = (a: UiCoinItem, b: UiCoinItem) => compareTwoBN2(b.fiatBalance ?? 0, a.fiatBalance ?? 0);

const keyOf = ({ coinType }: UiCoinItem) => coinType;

/** A list of the current card's coins. */
export function SelectAddedCoinContainer({
  onClickCoin,
  disableNoBalanceItem,
  coinTypes,
  emptyComponent,
  renderNotFound,
  renderFooter,
}: Props) {
  const [queryText, setQueryText] = useState('');
  const wallets = useCurrentWalletsByFilter({ includeAllAddresses: false });
  const fiatRate = useFiatRate();
  const canSend = useCanSend();
  const canHold = useCanHold();
  // What can't be signed for shouldn't be received either.
  const isPossible = disableNoBalanceItem ? canSend : canHold;
  const { t } = useTranslation();
  const isRefreshing = useIsFirstRefresh();
  const isEmpty = useIsWalletEmpty(coinTypes);
  const items = useMemo(
    () =>
      wallets
        .filter(({ coinType }) => !isDeprecatedCoin(coinType) && (coinTypes?.includes(coinType) ?? true))
        .map(wallet => {
          const item = mapUiCoinItem(wallet, fiatRate);
          return {
            ...item,
            isAwaited: isRefreshing && !Number(item.balance),
            foundFor: getTokenAddress(wallet.coinType),
            obstacle: isPossible(wallet.coinType) ? undefined : t('send_des_notYet'),
          };
        }),
    [wallets, fiatRate, isRefreshing, isPossible, t, coinTypes],
  );
  useShownCoins(...items.map(({ coinType }) => coinType));
  const enabled = useFilterEnabledCoins(items);
  const coins = useSteadyOrder(
    useMemo(() => [...enabled].sort(byWorth), [enabled]),
    keyOf,
  );
  const { navigateToManage } = useWalletPageActions();
  if (!coins.length || (disableNoBalanceItem && isEmpty)) {
    const manage = <SelectCoinEmptyView onPressManage={() => navigateToManage()} />;
    // Whoever has hidden all coins still has them.
    return isEmpty === false ? manage : (emptyComponent ?? manage);
  }
  return (
    <CoinListView
      coins={coins}
      onClickCoin={onClickCoin}
      queryText={queryText}
      unknownView={renderNotFound?.(queryText)}
      footerComponent={renderFooter?.(queryText)}
      onQueryTextChanged={setQueryText}
      disableNoBalanceItem={disableNoBalanceItem}
    />
  );
}

export function SelectCoinEmptyView({ onPressManage }: { onPressManage: () => void }) {
  return <EmptyWalletView onPressManage={onPressManage} style={styles.centre} />;
}

const styles = StyleSheet.create({
  centre: { flex: 1, justifyContent: 'center' },
});
