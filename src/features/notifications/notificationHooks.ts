/*
 * Selects from the store what concerns the current wallet: its type, its notifications and whether
 * one of them is unread. Notifications of different wallet types lie in one collection and the ids
 * of read ones in a separate list, so the two are combined here on reading.
 */
import { useMemo } from 'react';
import { useIsGuest } from '@/database/cards/cardHooks';
import { useQDFlowType } from '@/state/currentCard';
import { selectDomainState, useTypedSelector } from '@/state/hooks';
import {
  type FormattedNotification,
  isIncludedWalletType,
  mapWalletTypeByQDFlowType,
  sortByTimestamp,
  WalletType,
} from '@/state/notify';

const useNotifyState = () => useTypedSelector(state => selectDomainState(state).notification.notify);

/**
 * Without a flow type the answer is Guest. Otherwise the flow and the guest state decide together.
 */
export function useWalletType(): WalletType {
  const flow = useQDFlowType();
  const isGuest = useIsGuest();
  return flow ? mapWalletTypeByQDFlowType(flow, isGuest) : WalletType.Guest;
}

/** Those for the current wallet, newest first. */
export function useNotifications(): { notifications: FormattedNotification[]; readIds: readonly string[] } {
  const { notifications, readNotificationIds } = useNotifyState();
  const walletType = useWalletType();
  // Sorting changes an array in place, which is fine here because `filter` has made a new one. The
  // memo keeps the same array between renders, so memos that depend on it stay valid.
  const own = useMemo(
    () =>
      Object.values(notifications)
        .filter(notification => isIncludedWalletType(notification, walletType))
        .sort(sortByTimestamp),
    [notifications, walletType],
  );
  return { notifications: own, readIds: readNotificationIds };
}

/** Whether there are unread notifications. */
export function useHasNewNotifications(): boolean {
  const { notifications, readIds } = useNotifications();
  return notifications.some(({ id }) => !readIds.includes(id));
}
