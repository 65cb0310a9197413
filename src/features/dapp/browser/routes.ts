import { type NoRoutes, screens } from '@/features/navigation/screens';

export type BrowserRoutes = NoRoutes;

export const browserScreens = screens<BrowserRoutes>({}, 'browser');
