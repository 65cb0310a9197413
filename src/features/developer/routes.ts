import { type NoRoutes, screens } from '@/features/navigation/screens';

export type DeveloperRoutes = NoRoutes;

export const developerScreens = screens<DeveloperRoutes>({}, 'developer');
