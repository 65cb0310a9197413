import type { CoinType } from '@/coins/coinType.table';
import { type NoRoutes, screens } from '@/features/navigation/screens';

/** The partners' screens, inside of the navigator of all that earns. */
export interface PartnerStakingStackRoutes {
  STAKING_MANAGEMENT_V2: { coinType: CoinType };
}

export type PartnerStakingRoutes = NoRoutes;

export const partnerStakingScreens = screens<PartnerStakingRoutes>({}, 'partnerStaking');
