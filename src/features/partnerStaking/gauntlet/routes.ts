/*
 * Registers 'gauntlet' with an empty set of screens of its own.
 */
import { type NoRoutes, screens } from '@/features/navigation/screens';

export type GauntletRoutes = NoRoutes;

export const gauntletScreens = screens<GauntletRoutes>({}, 'gauntlet');
