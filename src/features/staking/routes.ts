import type { CoinType } from '@/coins/coinType.table';

/** The pages for staking with validators, inside the navigator for all earning products. */
export interface StakingStackRoutes {
  STAKING_MANAGEMENT: { coinType: CoinType };
  /** `address` and `amount` are set if an existing stake is too small to earn rewards. */
  ADD_STAKING: { coinType: CoinType; address?: string; amount?: string };
  /** Selects the validator that the coins of an address vote for. */
  STAKING_SELECT_VALIDATOR: { coinType: CoinType; address: string };
}
