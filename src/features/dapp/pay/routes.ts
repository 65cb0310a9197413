import { type NoRoutes, screens } from '@/features/navigation/screens';

export type PayRoutes = NoRoutes;

export const payScreens = screens<PayRoutes>({}, 'pay');
