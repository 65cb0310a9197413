/*
 * Passes OneSignal's notifications to the app's handlers, reduced to title, body and data. The
 * listeners are registered once and look up the handlers at each event, so a repeated
 * initialization only swaps the handlers and logs in again.
 */
import {
  type NotificationClickEvent,
  type NotificationWillDisplayEvent,
  OneSignal,
  type OSNotification,
} from 'react-native-onesignal';
import type { PushClient, PushHandlers, PushNotification } from './pushClient';

export type { PushHandlers, PushNotification };

const read = ({ title, body, additionalData }: OSNotification): PushNotification => ({
  title,
  body,
  additionalData: additionalData as Record<string, unknown> | undefined,
});

let handlers: PushHandlers | undefined;

export const OneSignalSevice: PushClient = {
  async initOneSignal(appId, installId, latest) {
    // Leaves the handlers unset, so a later call with an ID still does the full setup.
    if (!appId) return;
    if (!handlers) {
      OneSignal.initialize(appId);
      OneSignal.Notifications.addEventListener(
        'foregroundWillDisplay',
        (event: NotificationWillDisplayEvent) =>
          handlers?.onReceiveNewNotification(read(event.getNotification())),
      );
      OneSignal.Notifications.addEventListener('click', ({ notification }: NotificationClickEvent) =>
        handlers?.onNotifyHandled(read(notification)),
      );
    }
    // Assigned after the check above, which takes set handlers as a sign that the listeners exist.
    handlers = latest;
    OneSignal.login(installId);
  },
  requestPermission: () => OneSignal.Notifications.requestPermission(false),
};
