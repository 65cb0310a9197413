import { type NoRoutes, screens } from '@/features/navigation/screens';

/** The market itself is a tab of the home. */
export type MarketRoutes = NoRoutes;

export const marketScreens = screens<MarketRoutes>({}, 'market');
