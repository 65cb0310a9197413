import { type NoRoutes, screens } from '@/features/navigation/screens';

export type DopplerRoutes = NoRoutes;

export const dopplerScreens = screens<DopplerRoutes>({}, 'doppler');
