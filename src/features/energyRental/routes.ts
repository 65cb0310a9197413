/*
 * Registers the feature's empty set of screens under its name.
 */
import { type NoRoutes, screens } from '@/features/navigation/screens';

export type EnergyRentalRoutes = NoRoutes;

export const energyRentalScreens = screens<EnergyRentalRoutes>({}, 'energyRental');
