import type { RefObject } from 'react';
import { Alert, type AlertController } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  alertControllerRef: RefObject<AlertController | undefined>;
  onGoingTo: () => void;
}

export function PlzAllowNewPairingDeviceAlert({ alertControllerRef, onGoingTo }: Props) {
  const { t } = useTranslation();
  const dismiss = () => alertControllerRef.current?.dismissAlert();
  return (
    <Alert
      alertControllerRef={alertControllerRef}
      title={t('dialog_setting_plz_allow_new_pairing_device_title')}
      leftButtonText={t('btn_cancel')}
      onLeftButtonClicked={dismiss}
      rightButtonText={t('cmm_allow')}
      onRightButtonClicked={() => {
        dismiss();
        onGoingTo();
      }}
    />
  );
}
