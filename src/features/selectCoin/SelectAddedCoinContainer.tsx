import { type ReactElement, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import { EmptyWalletView } from '@/features/wallet/tokens/EmptyWalletView';
import { useCanHold, useCanSend } from '@/services/wallets/canHold';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { LoadingStatus, useAreBalancesStale, useWalletsLoadingStatus } from '@/state/wallet';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { readDecimal } from '@/utils/amounts';
import { compareTwoBN2 } from '@/utils/decimal';
import { useSteadyOrder } from '@/utils/hooks/useSteadyOrder';
import { CoinListView, Note } from './CoinListView';
import { mapUiCoinItem, type UiCoinItem, useFilterEnabledCoins } from './uiCoinItem';

interface Props {
  onClickCoin: (coinType: CoinType, coin: UiCoinItem) => void;
  /** For payments: only coins with a balance that the wallet can sign for can be selected. */
  disableNoBalanceItem?: boolean;
  /** If set, only these coins are listed. */
  coinTypes?: readonly CoinType[];
  /** Shown if the wallet has none of these coins. By default, a link for adding some. */
  emptyComponent?: ReactElement;
  /** Shown if a search finds none of them. */
  notFoundHint?: ReactElement;
}

const byWorth = (a: UiCoinItem, b: UiCoinItem) => compareTwoBN2(b.fiatBalance ?? 0, a.fiatBalance ?? 0);

const keyOf = ({ coinType }: UiCoinItem) => coinType;

/** A list of the current card's coins. */
export function SelectAddedCoinContainer({
  onClickCoin,
  disableNoBalanceItem,
  coinTypes,
  emptyComponent,
  notFoundHint,
}: Props) {
  const [queryText, setQueryText] = useState('');
  const wallets = useCurrentWalletsByFilter({ includeAllAddresses: false });
  const fiatRate = useFiatRate();
  const canSend = useCanSend();
  const canHold = useCanHold();
  // What can't be signed for shouldn't be received either.
  const isPossible = disableNoBalanceItem ? canSend : canHold;
  const { t } = useTranslation();
  // Only the refresh that was running when the list was opened: later ones change nothing that counts as known.
  const isLoading = useWalletsLoadingStatus() === LoadingStatus.Loading;
  const [isRefreshing, setIsRefreshing] = useState(isLoading);
  const isStale = useAreBalancesStale() === true;
  if (isRefreshing && !isLoading) setIsRefreshing(false);
  const items = useMemo(
    () =>
      wallets
        .filter(({ coinType }) => !isDeprecatedCoin(coinType) && (coinTypes?.includes(coinType) ?? true))
        .map(wallet => {
          const item = mapUiCoinItem(wallet, fiatRate);
          return {
            ...item,
            isAwaited: isRefreshing && !Number(item.balance),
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
  if (!coins.length) {
    if (emptyComponent) return emptyComponent;
    return <SelectCoinEmptyView onPressManage={() => navigateToManage()} />;
  }
  // Coins with an unknown or old balance might not be empty.
  const isNothingThere =
    !isStale &&
    coins.every(
      ({ balance, hasBalance, isAwaited }) =>
        !isAwaited && hasBalance === false && readDecimal(balance)?.isZero(),
    );
  return (
    <>
      {disableNoBalanceItem && isNothingThere && (
        <Note titleKey="sendSelectCoin_nothing" textKey="sendSelectCoin_nothing_des" />
      )}
      <CoinListView
        coins={coins}
        onClickCoin={onClickCoin}
        queryText={queryText}
        notFoundHint={notFoundHint}
        onQueryTextChanged={setQueryText}
        hideSearchBar={disableNoBalanceItem && isNothingThere}
        disableNoBalanceItem={disableNoBalanceItem}
      />
    </>
  );
}

export function SelectCoinEmptyView({ onPressManage }: { onPressManage: () => void }) {
  return <EmptyWalletView onPressManage={onPressManage} style={styles.centre} />;
}

const styles = StyleSheet.create({
  centre: { flex: 1, justifyContent: 'center' },
});
