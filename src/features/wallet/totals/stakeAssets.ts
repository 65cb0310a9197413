import type { CoinType } from '@/coins/coinType.table';

/** What the person has staked of one coin. */
export interface StakeAssetItem {
  coinType: CoinType;
  /** In coin units. */
  totalStakedAmount: string;
  totalRewardAmount?: string;
  totalStakedFiatAmount: string;
}

interface StakeAssets {
  stakeAssetItems: StakeAssetItem[];
  totalStakeFiatBalance: string;
}

const NONE: StakeAssets = { stakeAssetItems: [], totalStakeFiatBalance: '0' };

/** Nothing in this build stakes yet, so nobody has a position. */
export const useStakeAssets = (): StakeAssets => NONE;
