import { type NoRoutes, screens } from '@/features/navigation/screens';

export type NotificationsRoutes = NoRoutes;

export const notificationsScreens = screens<NotificationsRoutes>({}, 'notifications');
