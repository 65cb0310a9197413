import { getNotificationCenterService } from '@/services/notifications/notificationCenterService';
import {
  getCurrentTimeInMilis,
  getNextStartTimeInMilis,
  type Notification,
  notifyActions,
  type WalletType,
} from '@/state/notify';
import { selectInstallId } from '@/state/setting';
import { getStore } from '@/state/store';

/** Asks for what was delivered before the given one; for the newest without it. Answers whether more may follow. */
export async function loadNotifications(
  walletType: WalletType,
  limit: number,
  last?: Notification,
): Promise<boolean> {
  const startTime = last ? getNextStartTimeInMilis(last) : getCurrentTimeInMilis();
  const deviceId = selectInstallId(getStore().getState()) ?? '';
  const service = getNotificationCenterService();
  const { data } = await service.getNotifications(deviceId, limit, startTime, [walletType]);
  const changes = data ?? [];
  getStore().dispatch(notifyActions.notificationsLoaded({ changes, reset: false }));
  return changes.length === limit;
}
