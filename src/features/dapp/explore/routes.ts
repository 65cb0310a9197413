import { type NoRoutes, screens } from '@/features/navigation/screens';

export type ExploreRoutes = NoRoutes;

export const exploreScreens = screens<ExploreRoutes>({}, 'explore');
