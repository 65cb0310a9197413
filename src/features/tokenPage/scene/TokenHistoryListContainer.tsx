/*
 * Lays a floating balance header over a scrolling history of one address. The history hook feeds
 * the rows, the heading and the footer, and the cards above the heading scroll along with them.
 * Scroll offsets go to useCollapsibleFloatingHeader, which shifts the header and tells when the
 * balance has left the view; the parent is then given the balance text to show elsewhere. The
 * header's measured height comes back as the list's top padding, so the first card starts right
 * below it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { compositeKeyOf } from '@/database/transactions/transactionMapper';
import { HistoryItem } from '@/features/history/HistoryItem';
import { useFetchOnceListed } from '@/features/history/useFetchOnceListed';
import { useHistoryUseCase } from '@/features/history/useHistoryUseCase';
import { useRootNavigation } from '@/features/navigation/hooks';
import { isUnanswered } from '@/services/http/unanswered';
import { useLoadBalances } from '@/services/refresh/loadBalances';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { trackViewedEvent } from '@/services/tracking/pages';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { NextRows } from '@/ui/list/TaskList';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { edge, space } from '@/ui/theme/scale';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { RouteName } from '@/utils/routeName.table';
import { ConvertedSharesCardContainer } from '../cards/ConvertedSharesCard';
import { MarketPriceRowContainer } from '../cards/MarketPriceRow';
import { ReservedBalanceHintContainer } from '../cards/ReservedBalanceHint';
import { StakingEntryRowContainer } from '../cards/StakingEntryRow';
import { CardBorderProvider } from './CardBorderProvider';
import { BELOW_BALANCE, CAROUSEL_HEIGHT } from './TokenBalanceCarousel';
import { TokenBalanceCarouselContainer } from './TokenBalanceCarouselContainer';
import { TransactionHistoryHeaderContainer } from './TransactionHistoryHeader';
import { useCollapsibleFloatingHeader } from './useCollapsibleFloatingHeader';

/** Where the list begins. From the same height as the header's, Android would read the larger one first. */
const BELOW_TOP = 1;

/**
 * tabIndex, addressCount and onIndexChange are passed on to the carousel.
 * onAssetsTextVisibleChange is told whether the balance in the header can be seen, together with
 * its text.
 */
interface Props {
  walletId: string;
  coinType: CoinType;
  addressEntity: AddressEntity;
  symbol: string;
  tabIndex: number;
  addressCount: number;
  onIndexChange: (index: number) => void;
  onAssetsTextVisibleChange: (isVisible: boolean, assetsText: string) => void;
}

/** One address with its balance, the coin's price and the transaction history. */
export function TokenHistoryListContainer(props: Props) {
  const { coinType, addressEntity, symbol } = props;
  const { address } = addressEntity;
  const navigation = useRootNavigation();
  const { data, fetch, tryAgain, loading, error, next, fetchNext } = useHistoryUseCase({
    coinTypes: [coinType],
    address,
    // The address may get hidden while its page is open.
    includeHiddenAddress: true,
  });
  // An empty history stays so while the user asks for it again.
  const [wasEmpty, setWasEmpty] = useState(false);
  // Without rows, an error or a further page, the history counts as empty once loading ends, or
  // during a refresh that began with an empty one. The heading receives false if there are rows,
  // true if this holds and undefined otherwise. On a first load `wasEmpty` is false and `loading`
  // true, so nothing is claimed yet.
  const isFoundEmpty = !data.length && !error && !next && (wasEmpty || !loading);
  useRetryInSight(isUnanswered(error), fetch);
  const { loadBalances } = useLoadBalances();
  // Only the amounts part of the header scrolls away; the row with the arrows and the name stays.
  // If that part measures 110 points and BELOW_BALANCE were 40, isCollapsed would turn true at an
  // offset of 70, when the balance itself is gone.
  const { isCollapsed, onScroll, headerStyle, onCollapseDistanceMeasured } =
    useCollapsibleFloatingHeader(BELOW_BALANCE);
  // CAROUSEL_HEIGHT serves until onLayout reports the real height. The list's top margin of
  // BELOW_TOP is taken off the padding: for a header of 200 points, 199 of padding and 1 of margin
  // put the content at 200.
  const [headerHeight, setHeaderHeight] = useState(CAROUSEL_HEIGHT);
  // The same text goes to the carousel and to the parent, so both places show the balance alike.
  const balance = `${toRowAmount(addressEntity.balance)} ${symbol}`;

  useMountEffect(() => {
    void fetch();
    trackViewedEvent({ eventName: ViewedEventName.TOKEN_PAGE_VIEW, currentRouteName: RouteName.TOKEN_PAGE });
  });
  // Gets the same `fetch` as the mount effect above, for this one address.
  useFetchOnceListed([addressEntity], fetch);
  const latest = useLatestRef(props);
  // Runs after mounting and whenever the collapsed state or the balance text changes. The callback
  // is read through `latest`, so a parent that passes a new function on each render doesn't
  // trigger another report.
  useEffect(() => {
    latest.current.onAssetsTextVisibleChange(!isCollapsed, balance);
  }, [isCollapsed, balance, latest]);

  const openDetail = (historyEntity: HistoryEntity) =>
    navigation.navigate('HISTORY_DETAIL', { historyEntity });

  // Reloads the history and the balance of this address side by side; neither waits for the other.
  const refresh = () => {
    // Keeps the value of this render, from before loading starts again. Without it, the "no
    // history" text would vanish during each refresh and then return. After a failed load it
    // stores false, so the heading goes back to "not known" while loading.
    setWasEmpty(isFoundEmpty);
    void tryAgain();
    void loadBalances([{ coinType, addresses: [address] }]);
  };

  return (
    <View style={styles.scene}>
      {/* Comes first for screen readers, because it is shown above the list. */}
      <Animated.View
        style={[styles.header, headerStyle]}
        onLayout={event => setHeaderHeight(event.nativeEvent.layout.height)}
      >
        <TokenBalanceCarouselContainer
          walletId={props.walletId}
          coinType={coinType}
          addressEntity={addressEntity}
          balance={balance}
          tabIndex={props.tabIndex}
          addressCount={props.addressCount}
          onIndexChange={props.onIndexChange}
          onCollapseDistanceMeasured={onCollapseDistanceMeasured}
        />
      </Animated.View>
      <Animated.FlatList
        data={data}
        keyExtractor={compositeKeyOf}
        onScroll={onScroll}
        scrollEventThrottle={16}
        onEndReached={fetchNext}
        style={styles.list}
        contentContainerStyle={[styles.content, { paddingTop: headerHeight - BELOW_TOP }]}
        ListHeaderComponent={
          <>
            <ReservedBalanceHintContainer coinType={coinType} symbol={symbol} addressEntity={addressEntity} />
            <MarketPriceRowContainer coinType={coinType} />
            <ConvertedSharesCardContainer tokenBalance={addressEntity.balance} />
            <StakingEntryRowContainer coinType={coinType} />
            <CardBorderProvider position="top">
              <TransactionHistoryHeaderContainer
                coinType={coinType}
                addressEntity={addressEntity}
                isEmpty={data.length ? false : isFoundEmpty || undefined}
                hasFailed={!!error}
                isLoading={loading}
                onPressRefresh={refresh}
              />
            </CardBorderProvider>
          </>
        }
        renderItem={({ item, index }) => (
          <CardBorderProvider position="middle">
            <HistoryItem
              historyEntity={item}
              isOnCoinPage
              inset={space.m}
              showDivider={index < data.length - 1}
              onPress={openDetail}
            />
          </CardBorderProvider>
        )}
        ListFooterComponent={
          <CardBorderProvider position="bottom" style={styles.end}>
            {next && (
              <View style={(next === 'loading' || next.is === 'waiting') && styles.next}>
                <NextRows next={next} />
              </View>
            )}
          </CardBorderProvider>
        }
      />
    </View>
  );
}

/**
 * The header lies over the list and is moved up by a transform, so `overflow: 'hidden'` on the
 * scene is what cuts off the part that leaves at the top. The zIndex is needed because the list
 * comes later among the siblings and would otherwise cover the header.
 */
const styles = StyleSheet.create({
  scene: { flex: 1, overflow: 'hidden' },
  list: { marginTop: BELOW_TOP },
  content: { paddingHorizontal: edge.card, paddingBottom: space.l },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  end: { minHeight: space.l },
  // In line with the rows.
  next: { marginHorizontal: space.m - edge.text },
});
