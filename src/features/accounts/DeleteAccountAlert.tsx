/*
 * Asks for confirmation before a wallet is removed, with a different warning when the wallet has
 * lost its pairing. The component deletes nothing: each button runs the caller's callback, if
 * there is one, and then dismisses the alert through the same ref that the caller uses to show it.
 */
import type { RefObject } from 'react';
import { useCardById } from '@/database/cards/cardHooks';
import { Alert, type AlertController } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  cardId: string;
  showAlertRef: RefObject<AlertController | undefined>;
  onRightButtonClicked?: () => void;
  onLeftButtonClicked?: () => void;
}

export function DeleteAccountAlert({
  cardId,
  showAlertRef,
  onRightButtonClicked,
  onLeftButtonClicked,
}: Props) {
  const { t } = useTranslation();
  // A card that isn't found counts as not lost, so the ordinary message is shown.
  const isLost = !!useCardById(cardId)?.lostPairing;
  // Wraps a button's callback so that the alert is dismissed after it. The callback isn't awaited,
  // so the alert closes while asynchronous work may still be running.
  const answer = (act?: () => void) => () => {
    act?.();
    showAlertRef.current?.dismissAlert();
  };
  return (
    <Alert
      alertControllerRef={showAlertRef}
      message={t(
        isLost ? 'walletManagement_dialog_msg_deleteLostWallet' : 'walletManagement_dialog_msg_deleteWallet',
      )}
      isDestructive
      rightButtonText={t('btn_remove')}
      onRightButtonClicked={answer(onRightButtonClicked)}
      leftButtonText={t('btn_cancel')}
      onLeftButtonClicked={answer(onLeftButtonClicked)}
    />
  );
}
