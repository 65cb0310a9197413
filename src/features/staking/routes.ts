import type { CoinType } from '@/coins/coinType.table';

/** The validators' screens, inside of the navigator of all that earns. */
export interface StakingStackRoutes {
  STAKING_MANAGEMENT: { coinType: CoinType };
  /** With an address and what it lacks, when a stake is too small to earn. */
  ADD_STAKING: { coinType: CoinType; address?: string; amount?: string };
  /** Whom the coins at an address vote for. */
  STAKING_SELECT_VALIDATOR: { coinType: CoinType; address: string };
}
