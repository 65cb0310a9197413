import { type NoRoutes, screens } from '@/features/navigation/screens';

export type StakingRoutes = NoRoutes;

export const stakingScreens = screens<StakingRoutes>({}, 'staking');
