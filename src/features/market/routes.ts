import { type NoRoutes, screens } from '@/features/navigation/screens';

export type MarketRoutes = NoRoutes;

export const marketScreens = screens<MarketRoutes>({}, 'market');
