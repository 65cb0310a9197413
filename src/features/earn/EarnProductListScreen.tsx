/*
 * Lists the products of one coin, whose symbol comes from the route, each with the amount that the
 * user has staked in it. Offers and balances come from two hooks and are joined here. A press is
 * tracked first and then opens the product.
 */
import { useRouteParams } from '@/features/navigation/hooks';
import { type EarnBalanceRow, type EarnProduct, findGroup } from '@/services/staking/earnGroups';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { useIsVisibleAsset } from '@/state/wallet';
import { useTrackViewedEventOnFocusEffect } from '@/ui/hooks/screenFocus';
import { ListPage } from '@/ui/list/ListPage';
import { RouteName } from '@/utils/routeName.table';
import { EarnEmpty, EarnProductItem } from './EarnRows';
import { useEarnBalanceGroups, useEarnProductGroups, useLoadEarningInfoListUseCase } from './earnHooks';
import { trackEarnEnteredStakeManagerEvent, useOpenStaking } from './openStaking';

/**
 * Takes the first balance row that agrees in both coin type and screen version, since the keys of
 * products and rows aren't compared. Without such a row the amount is undefined.
 */
const findStakedAmount = (staked: readonly EarnBalanceRow[], product: EarnProduct): string | undefined =>
  staked.find(
    ({ coinType, screenVersion }) => coinType === product.coinType && screenVersion === product.screenVersion,
  )?.amount;

export function EarnProductListScreen() {
  const { symbol } = useRouteParams('EARN_PRODUCT_LIST');
  // A symbol without a group gives an empty list instead of an error.
  const products = findGroup(useEarnProductGroups(), symbol)?.products ?? [];
  const staked = useEarnBalanceGroups().flatMap(({ rows }) => rows);
  // Hidden assets aren't masked on this page: the amount is passed as undefined, and the product
  // row then leaves out its line.
  const shouldHideAsset = !useIsVisibleAsset();
  const { loading, error, fetch } = useLoadEarningInfoListUseCase();
  const { openProduct } = useOpenStaking();
  useTrackViewedEventOnFocusEffect({
    eventName: ViewedEventName.EARN_PRODUCT_LIST_VIEW,
    currentRouteName: RouteName.EARN_PRODUCT_LIST,
    extraProperties: { symbol },
  });
  return (
    <ListPage
      titleKey="earn_title"
      title={symbol}
      task={{ data: products, loading, error, fetch: () => fetch() }}
      rowRenderer={({ item }) => (
        <EarnProductItem
          product={item}
          symbol={symbol}
          stakedAmount={shouldHideAsset ? undefined : findStakedAmount(staked, item)}
          onPressed={product => {
            trackEarnEnteredStakeManagerEvent(product, RouteName.EARN_PRODUCT_LIST);
            openProduct(product);
          }}
        />
      )}
      empty={<EarnEmpty onRetry={() => void fetch()} />}
    />
  );
}
