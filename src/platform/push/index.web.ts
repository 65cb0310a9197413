import { withSimulators } from '../simulators';
import type { PushClient, PushHandlers, PushNotification } from './pushClient';

export type { PushHandlers, PushNotification };

/** Browsers only get messages from the panel beside the app. */
export const OneSignalSevice: PushClient = {
  async initOneSignal(_appId, _installId, handlers) {
    if (withSimulators) (await import('simulators/push')).listen(handlers);
  },
  requestPermission: async () => withSimulators,
};
