/*
 * Offers a guest the set-up that fits the current wallet mode. Confirming closes the alert,
 * records where the set-up was started from, and navigates after a delay. Cancelling and the back
 * button only call `onPressCancel`, since the visibility belongs to the parent.
 */
import { useNavigateToSetupHardwareSelectCardType } from '@/features/navigation/useNavigateToSetupHardwareSelectCardType';
import { OnboardingSource, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { AlertView } from '@/ui/alert/AlertView';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CommonTestIds } from '@/ui/testIds.table';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { WalletMode } from '@/utils/cardId';
import { useThrottle } from '@/utils/hooks/useThrottle';
import { useNavigateToSetupSoftwareWallet } from './useNavigateToSetupSoftwareWallet';

const NAVIGATE_TO_SETUP_WALLET_THROTTLE = 3000;
/** Enough time for the alert to close. */
const NAVIGATE_AFTER_MS = 500;

/**
 * `as const` keeps the literal keys, so `t` can check them against the known translations.
 */
const TEXTS = {
  [WalletMode.Hardware]: {
    title: 'wallet_title_nonRecoveredHardWallet',
    message: 'wallet_des_nonRecoveredHardwareWalletAlert',
  },
  [WalletMode.Software]: {
    title: 'wallet_title_nonRecoveredWallet',
    message: 'wallet_des_nonRecoveredSoftwareWalletAlert',
  },
} as const;

interface Props {
  visible: boolean;
  onPressCancel: () => void;
}

/** Asks guests to create a wallet first. */
export function RecoverNeededAlert({ visible, onPressCancel }: Props) {
  const { t } = useTranslation();
  const walletMode = useWalletMode();
  const setUpCard = useNavigateToSetupHardwareSelectCardType();
  const setUpSoftwareWallet = useNavigateToSetupSoftwareWallet();
  const { title, message } = TEXTS[walletMode];

  // The throttle of 3000 ms is longer than the wait of 500 ms, so it still covers a repeated press
  // when the navigation happens.
  const setUp = useThrottle(() => {
    onPressCancel();
    // Stored before the navigation, so the source is already known when the set-up page opens.
    getStore().dispatch(setupActions.userSetupOnboardingSource(OnboardingSource.GuestService));
    // Navigation waits for the closing requested above; at 0 ms, the page would open while the
    // alert was still visible.
    setTimeout(() => {
      if (walletMode === WalletMode.Software) setUpSoftwareWallet();
      else setUpCard();
    }, NAVIGATE_AFTER_MS);
  }, NAVIGATE_TO_SETUP_WALLET_THROTTLE);

  return (
    <AlertView
      visible={visible}
      title={t(title)}
      message={t(message)}
      leftButtonText={t('btn_cancel')}
      leftButtonTestId={CommonTestIds.cmm_close_alert_btn}
      onLeftButtonClicked={onPressCancel}
      rightButtonText={t('wallet_btn_recoverWallet')}
      rightButtonTestId={`${CommonTestIds.cmm_btn_prefix}_activate_wallet`}
      onRightButtonClicked={setUp}
      onBackPress={onPressCancel}
    />
  );
}
