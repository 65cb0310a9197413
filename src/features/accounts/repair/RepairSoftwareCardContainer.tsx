/*
 * Offers to restore a software wallet and sends the user to the page where the recovery phrase is
 * entered. It restores nothing itself: it records the start in the store and navigates, and a
 * success reported there is announced by the home.
 */
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { trackRepairCardStarted } from '@/services/tracking/repairEvents';
import { OnboardMethod, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RouteName } from '@/utils/routeName.table';

/**
 * Shared with `RepairHardwareCardContainer`, so that the home can pick either component and render
 * it with the same props.
 */
export interface RepairProps {
  cardId: string;
  visible: boolean;
  onClose: () => void;
}

/** Restores the software wallet's keys from its recovery phrase. */
export function RepairSoftwareCardContainer({ cardId, visible, onClose }: RepairProps) {
  const { t } = useTranslation();
  const { dispatch } = getStore();
  return (
    <Alert
      isVisible={visible}
      title={t('pls_recovery_wallet_alert_title')}
      message={t('restoreHotWallet_des')}
      leftButtonText={t('btn_maybeLater')}
      onLeftButtonClicked={() => {
        // Postponing closes the alert and drops any repair from the store, but the wallet remains
        // marked as lost.
        onClose();
        dispatch(setupActions.repairCleared());
      }}
      rightButtonText={t('restoreHotWallet_btn_restore')}
      onRightButtonClicked={() => {
        onClose();
        // The status and the method are both stored before navigating, so the restore page finds
        // them from its first render.
        dispatch(setupActions.repairStarted({ cardId }));
        trackRepairCardStarted();
        dispatch(setupActions.userSelectedOnboardMethod(OnboardMethod.RepairCard));
        RootNavigation.navigate(RouteName.SETUP_SOFTWARE_WALLET_MNEMONIC_RESTORE);
      }}
    />
  );
}
