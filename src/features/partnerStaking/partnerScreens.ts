import type { LateScreen } from '@/features/navigation/screens';
import type { ProviderName } from '@/services/staking/providers';
import type { PartnerStakingStackRoutes } from './routes';

type PartnerScreens = Partial<Record<keyof PartnerStakingStackRoutes, LateScreen>>;

/** Each partner's own screens on the shared routes. They come, with their texts, when somebody opens one. */
export const partnerScreens: Partial<Record<ProviderName, PartnerScreens>> = {};
