import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { sumStaked } from '@/services/staking/stakeAssets';
import { usePreviousRoute } from '@/state/route';
import { totalRewardOf, type UserStakingDelegation } from './positions';
import { trackStakingManageViewEvent } from './stakingTracking';

/** Tracks the view when the positions are loaded, and again if their sum changes. */
export function useTrackManageView(
  coinType: CoinType,
  positions: readonly UserStakingDelegation[] | undefined,
): void {
  const isFocused = useIsFocused();
  const fromRouteName = usePreviousRoute()?.routeName;
  const total = positions && sumStaked(positions);
  const reward = totalRewardOf(positions ?? []);
  useEffect(() => {
    if (isFocused && total) trackStakingManageViewEvent(coinType, { total, reward, fromRouteName });
  }, [isFocused, coinType, total, reward, fromRouteName]);
}
