import { type NoRoutes, screens } from '@/features/navigation/screens';

export type QrLinkRoutes = NoRoutes;

export const qrLinkScreens = screens<QrLinkRoutes>({}, 'qrLink');
