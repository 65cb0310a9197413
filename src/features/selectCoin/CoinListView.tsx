import { type ReactElement, useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { coinTypeToCoinMap } from '@/coins/coins.table';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RecyclerView } from '@/ui/list/RecyclerView';
import { SearchInput } from '@/ui/search/SearchInput';
import { findWords, readWords, toSearched } from '@/ui/search/searchWords';
import { LiveView } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { CoinListItem } from './CoinListItem';
import type { UiCoinItem } from './uiCoinItem';

interface Props<Coin extends UiCoinItem> {
  coins: readonly Coin[];
  onClickCoin: (coinType: CoinType, coin: Coin) => void;
  queryText: string;
  onQueryTextChanged: (text: string) => void;
  placeHolderText?: string;
  /** Shown if there are no coins. */
  emptyViewComponent?: ReactElement;
  /** Shown instead of the note that a search has found nothing: while it isn't known yet, or if there is more to say. */
  unknownView?: ReactElement;
  /** Shown below that note. */
  notFoundHint?: ReactElement;
  /** Shown below the coins, if there are any. */
  footerComponent?: ReactElement;
  hideBalance?: boolean;
  /** Whether coins without a balance are disabled. */
  disableNoBalanceItem?: boolean;
}

/** What “Add coins” finds a coin by, too: whoever comes back from there finds it by the same words. */
function textsOf({ coinType, name, symbol, chainName }: UiCoinItem): string[] {
  const chain = coinTypeToCoinMap[getMainCoin(coinType)];
  return [
    name,
    symbol,
    `${chainName ?? CoinUtils.getNetworkName(coinType)} ${chain?.symbol ?? ''}`,
    coinTypeToCoinMap[coinType]?.knownAs ?? '',
    chain?.tokenStandard ?? '',
  ];
}

/** A list for selecting a coin. The parent stores the search text. */
export function CoinListView<Coin extends UiCoinItem>({
  coins,
  onClickCoin,
  queryText,
  onQueryTextChanged,
  placeHolderText,
  emptyViewComponent,
  unknownView,
  notFoundHint,
  footerComponent,
  hideBalance = false,
  disableNoBalanceItem = false,
}: Props<Coin>) {
  const searched = useMemo(() => toSearched(coins, textsOf), [coins]);
  const found = useMemo(() => {
    const words = readWords(queryText);
    if (!words.length) return coins;
    const named = findWords(searched, words);
    const isMeant = ({ foundFor }: Coin) => foundFor?.toLowerCase() === queryText.trim().toLowerCase();
    return [...named, ...coins.filter(coin => isMeant(coin) && !named.includes(coin))];
  }, [searched, coins, queryText]);
  const renderCoin = useCallback(
    ({ item }: { item: Coin }) => (
      <CoinListItem
        coin={item}
        disabled={!!item.obstacle || (disableNoBalanceItem && !item.hasBalance)}
        hideBalance={hideBalance}
        onPress={coin => onClickCoin(coin.coinType, coin as Coin)}
      />
    ),
    [onClickCoin, disableNoBalanceItem, hideBalance],
  );
  return (
    <View style={styles.fill}>
      <View style={styles.search}>
        <SearchInput value={queryText} onChangeText={onQueryTextChanged} placeholder={placeHolderText} />
      </View>
      <RecyclerView
        style={styles.fill}
        data={found}
        searchText={queryText}
        rowRenderer={renderCoin}
        initialItemHeight={height.row}
        // Few rows beyond the screen, since each letter of a search re-renders all of them.
        renderAheadOffset={3 * height.row}
        footerComponent={footerComponent}
        emptyComponent={
          queryText
            ? (unknownView ?? (
                <>
                  <NoCoinFound />
                  {notFoundHint}
                </>
              ))
            : emptyViewComponent
        }
      />
    </View>
  );
}

export function NoCoinFound() {
  const { t } = useTranslation();
  return (
    <LiveView style={styles.note} role="status">
      <Text variant="heading">{t('sendSelectCoin_noResult')}</Text>
      <Text variant="support" color="text3">
        {t('sendSelectCoin_noResult_des')}
      </Text>
    </LiveView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  search: { paddingHorizontal: edge.card, paddingVertical: space.xs },
  note: { alignItems: 'center', gap: space.xs, padding: edge.text, paddingTop: space.xl },
});
