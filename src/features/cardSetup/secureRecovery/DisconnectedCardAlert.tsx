/*
 * Shows an alert with a single button that asks the user to reconnect the card; the parent opens
 * it through the controller ref, and `onDismissed` decides what follows the button.
 */
import type { RefObject } from 'react';
import { Alert, type AlertController } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  alertControllerRef: RefObject<AlertController | undefined>;
  onDismissed: () => void;
}

export function DisconnectedCardAlert({ alertControllerRef, onDismissed }: Props) {
  const { t } = useTranslation();
  return (
    <Alert
      alertControllerRef={alertControllerRef}
      title={t('invalid')}
      message={t('dialog_msg_reconnect')}
      centerButtonText={t('cmm_gotIt')}
      onCenterButtonClicked={onDismissed}
    />
  );
}
