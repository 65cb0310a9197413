import { type NoRoutes, screens } from '@/features/navigation/screens';

export type EarnRoutes = NoRoutes;

export const earnScreens = screens<EarnRoutes>({}, 'earn');
