/** Selects the page on which a user can earn with a coin. */
import { CommonActions } from '@react-navigation/native';
import type { CoinType } from '@/coins/coinType.table';
import type { RootNavigationProp } from '@/features/navigation/hooks';
import {
  countEarnProducts,
  getEarnSymbol,
  StakingScreenVersion,
  type StakingTarget,
} from '@/services/staking/earnGroups';
import { findPartnerProduct } from '@/services/staking/partners';
import { selectStakingInfoMap } from '@/state/staking';
import { getStore } from '@/state/store';
import { RouteName } from '@/utils/routeName.table';

export const getStakingRouteName = ({ screenVersion }: StakingTarget) =>
  screenVersion === StakingScreenVersion.V2 ? RouteName.STAKING_MANAGEMENT_V2 : RouteName.STAKING_MANAGEMENT;

/** Whether there are several earning products for coins with this symbol. */
export const hasMultipleEarnProducts = (coinType: CoinType): boolean =>
  countEarnProducts(Object.values(selectStakingInfoMap(getStore().getState())), getEarnSymbol(coinType)) > 1;

export const selectStakingScreenVersionByCoinType = (coinType: CoinType): StakingScreenVersion =>
  findPartnerProduct(coinType) ? StakingScreenVersion.V2 : StakingScreenVersion.V1;

/** The first page for earning with a coin. */
export function getEnterStakeManagementToRouteName(coinType?: CoinType) {
  if (!coinType) return RouteName.EARNING_MAIN;
  if (hasMultipleEarnProducts(coinType)) return RouteName.EARN_PRODUCT_LIST;
  return getStakingRouteName({ coinType, screenVersion: selectStakingScreenVersionByCoinType(coinType) });
}

/** For callers that only know the coin, or not even that. */
export function navigateToStakingManagementByCoinType(
  navigation: RootNavigationProp,
  coinType?: CoinType,
): void {
  const screen = getEnterStakeManagementToRouteName(coinType);
  const params =
    coinType && (screen === RouteName.EARN_PRODUCT_LIST ? { symbol: getEarnSymbol(coinType) } : { coinType });
  navigation.dispatch(CommonActions.navigate(RouteName.STAKING, { screen, params }));
}
