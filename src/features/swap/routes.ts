import { type NoRoutes, screens } from '@/features/navigation/screens';

export type SwapRoutes = NoRoutes;

export const swapScreens = screens<SwapRoutes>({}, 'swap');
