import { type NoRoutes, screens } from '@/features/navigation/screens';

export type PartnerStakingRoutes = NoRoutes;

export const partnerStakingScreens = screens<PartnerStakingRoutes>({}, 'partnerStaking');
