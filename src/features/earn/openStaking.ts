/*
 * Opens the staking screens of products and sends the events that track it. The two are separate:
 * the caller sends the event, and `openGroup` hands over the product it is about to open, so that
 * the caller can do so. Opening and tracking both take the screen from `getStakingRouteName`, so
 * the tracked route is the one that opens.
 */
import { useCallback } from 'react';
import { BlockchainInfo } from '@/coins/blockchainInfo';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { useRootNavigation } from '@/features/navigation/hooks';
import { getStakingRouteName } from '@/features/pageActions/stakingPages';
import { ServiceType } from '@/features/sign/txTrackingData';
import { getSymbol } from '@/services/coins/coinLookup';
import type { StakingTarget } from '@/services/staking/earnGroups';
import { useUserDelegationsExcludeHiddenAddress } from '@/services/staking/stakingHooks';
import { trackEnteredServiceEvent, trackEnteredViewEvent } from '@/services/tracking/enteredEvents';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import { RouteName } from '@/utils/routeName.table';

/**
 * Tells positions from offers in the events. The values are sent as they stand, so changing one
 * changes the tracked data.
 */
export enum OnPressedStakingItemRedirectType {
  RECOMMENDED = 'recommended',
  STAKED = 'staked',
}

/**
 * Name and symbol are those of the product's main coin. `trackEarnEnteredStakeManagerEvent`
 * differs: it sends the symbol of the product's own coin.
 */
export function trackWalletPageStakingItemClickedEvent(
  product: StakingTarget,
  redirectType: OnPressedStakingItemRedirectType,
): void {
  const { name, symbol } = BlockchainInfo.getCoin(getMainCoin(product.coinType));
  const isBitcoin = product.coinType === CoinType.BTC86;
  trackEnteredServiceEvent({
    eventName: isBitcoin
      ? EnteredEventName.WALLET_ENTER_STAKE_MANAGER
      : EnteredEventName.WALLET_ENTER_STAKING_MANAGEMENT,
    currentRouteName: RouteName.WALLET,
    toRouteName: getStakingRouteName(product),
    serviceType: ServiceType.Earn,
    extraProperties: { network: name, symbol, redirect_type: redirectType },
  });
}

/** Returns the function that tracks opening the earn page from the home. */
export function useTrackEnterEarnEvent(): () => void {
  // Read while rendering, so the returned function reports what the last render knew. Positions of
  // hidden addresses don't count.
  const hasStaked = useUserDelegationsExcludeHiddenAddress().length > 0;
  const { STAKED, RECOMMENDED } = OnPressedStakingItemRedirectType;
  return () =>
    trackEnteredViewEvent({
      eventName: EnteredEventName.WALLET_ENTER_EARN,
      currentRouteName: RouteName.WALLET,
      toRouteName: RouteName.EARNING_MAIN,
      extraProperties: {
        service_type: ServiceType.Earn,
        redirect_type: hasStaked ? STAKED : RECOMMENDED,
      },
    });
}

export function trackEarnEnteredStakeManagerEvent(product: StakingTarget, currentRouteName: RouteName): void {
  trackEnteredViewEvent({
    eventName: EnteredEventName.EARN_ENTER_STAKE_MANAGER,
    currentRouteName,
    toRouteName: getStakingRouteName(product),
    extraProperties: {
      network: BlockchainInfo.getCoin(getMainCoin(product.coinType)).name,
      symbol: getSymbol(product.coinType),
      type: 'product_list',
    },
  });
}

interface ProductsOfSymbol {
  symbol: string;
  products: readonly StakingTarget[];
}

/** Opens a product's screen, or a list if there are several. */
export function useOpenStaking() {
  const navigation = useRootNavigation();
  const openProduct = useCallback(
    (product: StakingTarget) => {
      const { coinType } = product;
      navigation.navigate('STAKING', { screen: getStakingRouteName(product), params: { coinType } });
    },
    [navigation],
  );
  // Goes straight to the product if there is exactly one. With several, the list of the symbol
  // opens and `onSelect` isn't called.
  const openGroup = useCallback(
    ({ symbol, products }: ProductsOfSymbol, onSelect?: (product: StakingTarget) => void) => {
      // Undefined for an empty group, which then opens the list as well.
      const [only] = products;
      if (!only || products.length > 1) {
        navigation.navigate('STAKING', { screen: 'EARN_PRODUCT_LIST', params: { symbol } });
        return;
      }
      // Comes before the navigation, so the press is reported while the old screen is still
      // current.
      onSelect?.(only);
      openProduct(only);
    },
    [navigation, openProduct],
  );
  return { openProduct, openGroup };
}
