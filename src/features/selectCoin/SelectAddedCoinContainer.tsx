import { type ReactElement, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getDefaultCoinTypes } from '@/chains/recoverWallets';
import type { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { MissingCoin } from '@/features/coinRecovery/MissingCoin';
import { useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import { EmptyWalletView } from '@/features/wallet/tokens/EmptyWalletView';
import { useCoinConfigMap } from '@/services/coins/useCoinConfigMap';
import { useCanHold, useCanSend } from '@/services/wallets/canHold';
import { useIsFirstRefresh, useIsWalletEmpty } from '@/services/wallets/useIsWalletEmpty';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { useCardIdV2 } from '@/state/currentCard';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { LiveView } from '@/ui/status/Live';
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
  const coinMap = useCoinConfigMap();
  const cardId = useCardIdV2() ?? '';
  // Several coins are called BTC or ETH: the one that new wallets have is meant, or else the first.
  const searched = queryText.trim().toLowerCase();
  const named = [...getDefaultCoinTypes(cardId), ...Object.keys(coinMap)].find(coinType => {
    const { name, symbol, uiChainLabel } = coinMap[coinType] ?? {};
    return [name, symbol, uiChainLabel].some(one => one?.toLowerCase() === searched);
  });
  const isMissing =
    !!named && !coinTypes && isPossible(named) && !wallets.some(({ coinType }) => coinType === named);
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
      unknownView={
        isMissing ? (
          <>
            <LiveView role="status">
              <MissingCoin coinType={named} />
            </LiveView>
            {notFoundHint}
          </>
        ) : undefined
      }
      notFoundHint={notFoundHint}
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
