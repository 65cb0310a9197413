/*
 * Tells the user that the card has no room for another phone, with a single button that calls
 * onDismissed.
 */
import type { RefObject } from 'react';
import { Alert, type AlertController } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  alertControllerRef: RefObject<AlertController | undefined>;
  /**
   * May be left out by a parent that opens the alert through the controller, as
   * BlePairingPasswordContainer does.
   */
  visible?: boolean;
  onDismissed: () => void;
}

export function PairDeviceIsFullAlert({ alertControllerRef, visible, onDismissed }: Props) {
  const { t } = useTranslation();
  return (
    <Alert
      alertControllerRef={alertControllerRef}
      isVisible={visible}
      message={t('dialog_input_password_pair_limit_str')}
      centerButtonText={t('dialog_btn_ok')}
      onCenterButtonClicked={onDismissed}
    />
  );
}
