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
  /** Where the next page goes on; nothing behind the last one. */
  last?: FormattedNotification;
}

/** Asks for what was delivered before the given one; for the newest without it. */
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
  // A page may be short since some of it couldn't be read: only one that leads no further is the end.
  const next = changes.at(-1);
  return { last: next?.id === last?.id ? undefined : next };
}
