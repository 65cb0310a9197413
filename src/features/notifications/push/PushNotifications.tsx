import { useEffect, useRef } from 'react';
import { useIsRouteActive } from '@/features/navigation/hooks';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { Config } from '@/platform/config/config';
import { logAndReportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { OneSignalSevice, type PushNotification } from '@/platform/push';
import { getNotificationCenterService } from '@/services/notifications/notificationCenterService';
import { useCurrentRegisterableWallets } from '@/services/wallets/walletHooks';
import { flowActions } from '@/state/flow';
import { selectDomainState, useTypedSelector } from '@/state/hooks';
import { notifyActions } from '@/state/notify';
import { selectInstallId, useIsScreenLocked } from '@/state/setting';
import { getStore } from '@/state/store';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { DateUtils } from '@/utils/dates';
import { foreignMessage, foreignText } from '@/utils/foreignText';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useTask } from '@/utils/hooks/useTask';
import { isDeepEqual } from '@/utils/objects';
import { RouteName } from '@/utils/routeName.table';
import { loadNotifications } from '../loadNotifications';
import { useWalletType } from '../notificationHooks';

/** If a notification has started the app, the navigation isn't ready at once. */
const OPEN_AFTER_MS = 1000;

/**
 * Handles push notifications: marks new ones as unread, and opens their page after the screen was unlocked.
 * Renders nothing.
 */
export function PushNotifications() {
  useInitOneSignalService(useTypedSelector(selectInstallId));
  useRegisterAddressesEffect();
  useLoadLatestNotificationEffect();
  return null;
}

/** Refreshes the unread mark whenever the wallet page is opened. */
function useLoadLatestNotificationEffect(): void {
  const isHome = useIsRouteActive(RouteName.WALLET);
  const walletType = useWalletType();
  const { fetch } = useTask(() => loadNotifications(walletType, 1), { whileRunning: 'ignore' });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each wallet has its own notifications
  useEffect(() => {
    if (isHome) void fetch();
  }, [isHome, walletType, fetch]);
}

function useInitOneSignalService(installId: string | undefined): void {
  const isLocked = useIsScreenLocked();
  const walletMode = useWalletMode();
  const pending = useTypedSelector(state => selectDomainState(state).notification.notify.unhandleNotify);
  const latest = useLatestRef({ isLocked, walletMode, walletType: useWalletType() });

  useEffect(() => {
    if (!installId) return;
    const handlers = {
      onReceiveNewNotification({ additionalData }: PushNotification) {
        if (additionalData?.notificationType !== 'PushNotification') return;
        loadNotifications(latest.current.walletType, 1).catch(error =>
          console.warn('useLoadLatestNotificationUseCase.fetch >>> error = ', error),
        );
      },
      /** Stored first: the screen lock may come before the page opens. */
      onNotifyHandled: (notification: PushNotification) =>
        setTimeout(() => getStore().dispatch(notifyActions.setUnhandleNotify(notification)), OPEN_AFTER_MS),
    };
    OneSignalSevice.initOneSignal(Config.getOneSignalAppId(), installId, handlers).catch(error =>
      logAndReportErrorToSentry(error, SentryDomain.AppCore, 'useInitOneSignalService'),
    );
  }, [installId, latest]);

  useEffect(() => {
    if (!pending || isLocked) return;
    getStore().dispatch(notifyActions.setUnhandleNotify(undefined));
    navigateToPage(pending, latest.current.walletMode);
  }, [pending, isLocked, latest]);
}

/** The target is untrusted, so only these two pages can be opened, and only with web addresses. */
function navigateToPage(
  { title, body, additionalData = {} }: PushNotification,
  walletMode: ReturnType<typeof useWalletMode>,
): void {
  getStore().dispatch(flowActions.sheetsHidden());
  const { routeName, url } = additionalData;
  if (routeName === 'WebView' && typeof url === 'string') {
    RootNavigation.navigateToWebViewScreen(url, walletMode, foreignText(title ?? ''));
    return;
  }
  const notify = {
    title: foreignText(title ?? '', 4000),
    message: foreignMessage((body ?? '').slice(0, 4000)),
    timestamp: DateUtils.toFormatString(Date.now()),
  };
  RootNavigation.navigate(RouteName.NOTIFICATION_SCREEN, { notify });
}

/**
 * Registers the wallet's addresses for notifications about incoming payments. Only one request runs at a
 * time, and later changes are sent after it.
 */
function useRegisterAddressesEffect(): void {
  const deviceId = useTypedSelector(selectInstallId);
  const cardWallets = useCurrentRegisterableWallets();
  const wanted = useLatestRef({ deviceId, cardWallets });
  const registered = useRef<object>(undefined);
  const isRunning = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once for each change
  useEffect(() => {
    const register = async () => {
      if (isRunning.current) return;
      isRunning.current = true;
      try {
        while (wanted.current.deviceId && !isDeepEqual(registered.current, wanted.current)) {
          const { deviceId, cardWallets } = wanted.current;
          await getNotificationCenterService().registerAddresses({ deviceId: deviceId ?? '', cardWallets });
          registered.current = { deviceId, cardWallets };
        }
      } catch (error) {
        logAndReportErrorToSentry(error, SentryDomain.APICall, 'useRegisterAddressesEffect');
      } finally {
        isRunning.current = false;
      }
    };
    void register();
  }, [deviceId, cardWallets, wanted]);
}
