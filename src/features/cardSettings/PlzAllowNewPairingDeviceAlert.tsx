/*
 * Asks for leave to go on, with a cancel button on the left and an allow button on the right. It
 * keeps no state and hides nothing itself, so the owner must change `isVisible` after either
 * press.
 */
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  isVisible: boolean;
  onCanceled: () => void;
  onGoingTo: () => void;
}

export function PlzAllowNewPairingDeviceAlert({ isVisible, onCanceled, onGoingTo }: Props) {
  const { t } = useTranslation();
  return (
    <Alert
      isVisible={isVisible}
      title={t('dialog_setting_plz_allow_new_pairing_device_title')}
      leftButtonText={t('btn_cancel')}
      onLeftButtonClicked={onCanceled}
      rightButtonText={t('cmm_allow')}
      onRightButtonClicked={onGoingTo}
    />
  );
}
