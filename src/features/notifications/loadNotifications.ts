import { getNotificationCenterService } from '@/services/notifications/notificationCenterService';
import {
  type FormattedNotification,
  getCurrentTimeInMilis,
  getNextStartTimeInMilis,
  notifyActions,
  type WalletType,
} from '@/state/notify';
import { selectInstallId } from '@/state/setting';
import { getStore } from '@/state/store';

export interface NotificationPage {
  /** The last loaded notification, from which the next page continues. Undefined after the last page. */
  last?: FormattedNotification;
}

/** Fetches the notifications before the given one, or else the newest. */
export async function loadNotifications(
  walletType: WalletType,
  limit: number,
  last?: FormattedNotification,
): Promise<NotificationPage> {
  const startTime = last ? getNextStartTimeInMilis(last) : getCurrentTimeInMilis();
  const deviceId = selectInstallId(getStore().getState()) ?? '';
  const service = getNotificationCenterService();
  const { data } = await service.getNotifications(deviceId, limit, startTime, [walletType]);
  const changes = data ?? [];
  getStore().dispatch(notifyActions.notificationsLoaded({ changes, reset: false }));
  // A page can be short because some entries were invalid. Only a page without new entries is the end.
  const next = changes.at(-1);
  return { last: next?.id === last?.id ? undefined : next };
}
