import type { RefObject } from 'react';
import { Alert, type AlertController } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  showAlertRef: RefObject<AlertController | undefined>;
  onRightButtonClicked?: () => void;
  onLeftButtonClicked?: () => void;
}

export function DeleteAccountAlert({ showAlertRef, onRightButtonClicked, onLeftButtonClicked }: Props) {
  const { t } = useTranslation();
  const answer = (act?: () => void) => () => {
    act?.();
    showAlertRef.current?.dismissAlert();
  };
  return (
    <Alert
      alertControllerRef={showAlertRef}
      message={t('walletManagement_dialog_msg_deleteWallet')}
      isDestructive
      rightButtonText={t('btn_remove')}
      onRightButtonClicked={answer(onRightButtonClicked)}
      leftButtonText={t('btn_cancel')}
      onLeftButtonClicked={answer(onLeftButtonClicked)}
    />
  );
}
