/*
 * Ties the names of the notification list and the single notification to their components, each
 * imported when its loader runs; only the latter takes a parameter, the notification to show.
 */
import { screens } from '@/features/navigation/screens';

export interface ShownNotification {
  title?: string;
  message: string;
  timestamp: string;
}

export interface NotificationsRoutes {
  NOTIFICATION_CENTER: undefined;
  NOTIFICATION_SCREEN: { notify: ShownNotification };
}

export const notificationsScreens = screens<NotificationsRoutes>({
  NOTIFICATION_CENTER: async () =>
    (await import('./center/NotificationCenterScreen')).NotificationCenterScreen,
  NOTIFICATION_SCREEN: async () => (await import('./center/NotificationScreen')).NotificationScreen,
});
