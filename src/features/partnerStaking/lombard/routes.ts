/*
 * Declares no routes and passes `screens` an empty map.
 */
import { type NoRoutes, screens } from '@/features/navigation/screens';

export type LombardRoutes = NoRoutes;

export const lombardScreens = screens<LombardRoutes>({}, 'lombard');
