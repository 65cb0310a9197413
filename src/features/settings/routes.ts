/*
 * Declares an empty set of screens under the name `settings`.
 */
import { type NoRoutes, screens } from '@/features/navigation/screens';

export type SettingsRoutes = NoRoutes;

export const settingsScreens = screens<SettingsRoutes>({}, 'settings');
