import { type NoRoutes, screens } from '@/features/navigation/screens';

export type PurchaseRoutes = NoRoutes;

export const purchaseScreens = screens<PurchaseRoutes>({}, 'purchase');
