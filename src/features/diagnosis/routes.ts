/*
 * Gives the diagnosis feature an empty set of screens and routes.
 */
import { type NoRoutes, screens } from '@/features/navigation/screens';

export type DiagnosisRoutes = NoRoutes;

export const diagnosisScreens = screens<DiagnosisRoutes>({}, 'diagnosis');
