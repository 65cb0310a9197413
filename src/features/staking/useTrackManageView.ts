import { useEffect } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { sumStaked } from '@/services/staking/stakeAssets';
import { useCurrentRoute, usePreviousRoute } from '@/state/route';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { RouteName } from '@/utils/routeName.table';
import { totalRewardOf, type UserStakingDelegation } from './positions';
import { trackStakingManageViewEvent } from './stakingTracking';

/** Tracks the view when the positions are loaded, and again if their sum changes. */
export function useTrackManageView(
  coinType: CoinType,
  positions: readonly UserStakingDelegation[] | undefined,
): void {
  // The screen gets the focus before its route and the one before are recorded.
  const isShown = useCurrentRoute()?.routeName === RouteName.STAKING_MANAGEMENT;
  const latest = useLatestRef({ fromRouteName: usePreviousRoute()?.routeName });
  const total = positions && sumStaked(positions);
  const reward = totalRewardOf(positions ?? []);
  useEffect(() => {
    if (isShown && total) trackStakingManageViewEvent(coinType, { total, reward, ...latest.current });
  }, [isShown, coinType, total, reward, latest]);
}
