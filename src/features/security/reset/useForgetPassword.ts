import { useCallback, useState } from 'react';
import { useResetAndNavigateToWelcome, useRootNavigation } from '@/features/navigation/hooks';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { ResetType, trackResetWalletActionEvent } from '@/services/tracking/resetWalletEvents';
import { commonActions } from '@/state/common';
import { selectIsScreenLocked } from '@/state/setting';
import { getStore } from '@/state/store';
import { RouteName } from '@/utils/routeName.table';
import { getDeviceOwnerAuthenticateFlow } from '../signing/authenticateFlow';
import { resetAllWalletsState } from './resetWallets';

const event = {
  currentRouteName: RouteName.VALIDATE_PASSWORD,
  toRouteName: RouteName.WELCOME,
  type: ResetType.ALL,
};

/** There is no way back to a forgotten password: everything is erased, and the application begins anew. */
export function useForgetPassword() {
  const goToWelcome = useResetAndNavigateToWelcome(useRootNavigation());
  const [hasFailed, setHasFailed] = useState(false);

  const eraseAndTell = useCallback(async () => {
    setHasFailed(false);
    try {
      await resetAllWalletsState();
      trackResetWalletActionEvent({ ...event, eventName: ActionEventName.RESET_WALLET_COMPLETE });
    } catch (error) {
      // The cause may quote what it failed to erase.
      const report = new Error('resetAllWalletsState failed');
      console.error('useForgetPassword >>> ', report.message, (error as Error).name);
      SentryWrapper.reportError(report, { domain: SentryDomain.AppCore, caller: 'useForgetPassword' });
      // While the screen is locked, modals of the application are covered: the error is shown on the lock instead.
      if (selectIsScreenLocked(getStore().getState())) setHasFailed(true);
      else getStore().dispatch(commonActions.showModal({ ...failure, onOkPressedCallback: eraseAndTell }));
    }
  }, []);

  /** What is erased here opens the way to the cards: a thief who has both phone and card must not get there. */
  const resetAll = useCallback(async () => {
    if (!(await getDeviceOwnerAuthenticateFlow())) return;
    trackResetWalletActionEvent({ ...event, eventName: ActionEventName.RESET_WALLET_CONFIRM_RESET });
    goToWelcome();
    eraseAndTell();
  }, [goToWelcome, eraseAndTell]);

  return { resetAll, hasFailed, tryAgain: eraseAndTell };
}

export const failure = {
  logo: '',
  title: 'resetAccountAlert_title_failed',
  subtitle: 'resetAccountAlert_des_failed',
  okButtonText: 'btn_tryAgain',
} as const;
