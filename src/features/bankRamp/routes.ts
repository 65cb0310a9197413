import { type NoRoutes, screens } from '@/features/navigation/screens';

export type BankRampRoutes = NoRoutes;

export const bankRampScreens = screens<BankRampRoutes>({}, 'bankRamp');
