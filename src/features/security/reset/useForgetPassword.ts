import { useCallback, useState } from 'react';
import { useResetAndNavigateToWelcome, useRootNavigation } from '@/features/navigation/hooks';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { ResetType, trackResetWalletActionEvent } from '@/services/tracking/resetWalletEvents';
import { commonActions } from '@/state/common';
import { selectIsScreenLocked } from '@/state/setting';
import { getStore } from '@/state/store';
import { useThrottle } from '@/utils/hooks/useThrottle';
import { RouteName } from '@/utils/routeName.table';
import { getDeviceOwnerAuthenticateFlow, type OwnerMessage } from '../signing/authenticateFlow';
import { resetAllWalletsState } from './resetWallets';

const ONCE_IN_MS = 5000;

const event = {
  currentRouteName: RouteName.VALIDATE_PASSWORD,
  toRouteName: RouteName.WELCOME,
  type: ResetType.ALL,
};

/** A forgotten password can't be recovered: everything is deleted, and the app starts from the beginning. */
export function useForgetPassword() {
  const goToWelcome = useResetAndNavigateToWelcome(useRootNavigation());
  const [message, setMessage] = useState<OwnerMessage>();

  /** The lock covers the app's modals, so it shows the message itself. */
  const tell = useCallback((next: OwnerMessage) => {
    if (selectIsScreenLocked(getStore().getState())) setMessage(next);
    else getStore().dispatch(commonActions.showModal(next));
  }, []);

  const eraseAndTell = useCallback(async () => {
    try {
      await resetAllWalletsState();
      trackResetWalletActionEvent({ ...event, eventName: ActionEventName.RESET_WALLET_COMPLETE });
    } catch (error) {
      // The original error may contain data that should have been deleted.
      const report = new Error('resetAllWalletsState failed');
      console.error('useForgetPassword >>> ', report.message, (error as Error).name);
      SentryWrapper.reportError(report, { domain: SentryDomain.AppCore, caller: 'useForgetPassword' });
      tell({ ...NOT_ERASED, onOkPressedCallback: eraseAndTell });
    }
  }, [tell]);

  const erase = useThrottle(() => {
    trackResetWalletActionEvent({ ...event, eventName: ActionEventName.RESET_WALLET_CONFIRM_RESET });
    goToWelcome();
    eraseAndTell();
  }, ONCE_IN_MS);

  /** A thief who has both phone and card must not be able to remove the password this way. */
  const resetAll = useCallback(async () => {
    if (await getDeviceOwnerAuthenticateFlow(tell)) erase();
  }, [tell, erase]);

  return { resetAll, message, closeMessage: () => setMessage(undefined) };
}

export const NOT_ERASED: OwnerMessage = {
  logo: '',
  title: 'resetAccountAlert_title_failed',
  subtitle: 'resetAccountAlert_des_failed',
  okButtonText: 'btn_tryAgain',
};
