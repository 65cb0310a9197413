/*
 * Lists the stored notifications of the current wallet and loads older ones page by page. The rows
 * come from the store, which the loader fills. Of each answer, this component keeps only `last`,
 * the place from which the next page continues. The task `first` sets it on mount and whenever the
 * list is fetched anew, and `next` moves it on.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useDispatch } from 'react-redux';
import { OneSignalSevice } from '@/platform/push';
import { isUnanswered } from '@/services/http/unanswered';
import { type FormattedNotification, notifyActions } from '@/state/notify';
import { IconButton } from '@/ui/button/IconButton';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { i18n } from '@/ui/i18n/i18n';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { ListPage } from '@/ui/list/ListPage';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { useTask } from '@/utils/hooks/useTask';
import { loadNotifications, type NotificationPage } from '../loadNotifications';
import { useNotificationAction } from '../notificationActions';
import { useNotifications, useWalletType } from '../notificationHooks';
import { UiNotificationMapper } from '../uiNotification';
import { NotificationItem } from './NotificationItem';

const PAGE = 20;

/** All notifications for the current wallet. */
export function NotificationCenterScreen() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const walletType = useWalletType();
  const { notifications, readIds } = useNotifications();
  const mapNotificationAction = useNotificationAction();
  // Older notifications may be stored from an earlier visit, with gaps in between.
  const [{ last }, setPage] = useState<NotificationPage>({});
  // The result `true` only tells that an answer has arrived. It separates an empty list from one
  // that isn't loaded yet.
  const first = useTask(async () => {
    setPage(await loadNotifications(walletType, PAGE));
    return true;
  });
  // A second call during a request would ask for the same page again, since `last` changes only
  // with the answer.
  const next = useTask(async () => setPage(await loadNotifications(walletType, PAGE, last)), {
    whileRunning: 'ignore',
  });
  useMountEffect(() => {
    void first.fetch();
    // On this page, users understand what the permission is for.
    OneSignalSevice.requestPermission().catch(error =>
      console.warn('NotificationCenterScreen >>> permission', error),
    );
  });

  const { error: nextError, fetch: fetchNext, tryAgain: retryNext } = next;
  // Failures that count as unanswered are handed over to be retried. As long as `last` is set, a
  // failure also shows a row at the end of the list whose press calls `retryNext`.
  useRetryInSight(isUnanswered(nextError), fetchNext);
  // The end of the stored rows can be reached before the first answer, which older ones continue.
  const [isWanted, setIsWanted] = useState(false);
  // Only notes the wish. The effect below fetches once there is a `last` to continue from.
  const loadOlder = useCallback(() => setIsWanted(true), []);
  // If 30 stored rows are scrolled through before the first answer, `last` is undefined and the
  // wish stays. The answer then sets `last`, the effect runs again and one page is fetched. The
  // wish is cleared before the fetch, so that reaching the end once doesn't load page after page.
  useEffect(() => {
    if (!isWanted || !last) return;
    setIsWanted(false);
    void fetchNext();
  }, [isWanted, last, fetchNext]);
  const rowRenderer = useCallback(
    ({ item }: { item: FormattedNotification }) => {
      const shown = UiNotificationMapper.mapUiNotification(i18n.locale, item, readIds);
      const action = mapNotificationAction(item, shown);
      return (
        <NotificationItem
          {...shown}
          actionTitle={action && t(action.labelKey)}
          onPress={() => {
            // Comes before the action and doesn't depend on it, so a row without an action is
            // marked as read too.
            dispatch(notifyActions.singleNotificationRead(item.id));
            action?.open();
          }}
        />
      );
    },
    [readIds, mapNotificationAction, t, dispatch],
  );
  const { data: isTold, loading, error, fetch } = first;
  // With no stored rows, `data` is undefined before the first answer and an empty list after it.
  // Stored rows are shown at once, even while loading or after a failure.
  const task = useMemo(
    () => ({
      data: notifications.length || isTold ? notifications : undefined,
      loading,
      error,
      fetch,
      next:
        last &&
        (nextError ? { is: 'failed' as const, onPress: () => void retryNext() } : ('loading' as const)),
      fetchNext: loadOlder,
    }),
    [notifications, isTold, loading, error, fetch, last, nextError, retryNext, loadOlder],
  );
  return (
    <ListPage
      titleKey="notification_title"
      headerEnd={
        notifications.some(({ id }) => !readIds.includes(id)) && (
          <IconButton
            icon="check"
            label={t('notification_btn_readAll')}
            onPress={() => dispatch(notifyActions.notificationsReadAllByWalletType(walletType))}
          />
        )
      }
      task={task}
      rowRenderer={rowRenderer}
      empty={
        <EmptyState
          icon="bell"
          title={t('notification_empty_title')}
          description={t('notification_empty_des')}
        />
      }
    />
  );
}
