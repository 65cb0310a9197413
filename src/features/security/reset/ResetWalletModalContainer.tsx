/*
 * Asks whether to delete everything, and then shows what the deletion has to report. Confirming
 * hides the question and starts resetAll a little later. A message from useForgetPassword appears
 * as an alert in this component, which therefore has to stay mounted after the question is hidden.
 */
import { Alert } from '@/ui/alert/Alert';
import { ResetWalletModalView } from '@/ui/alert/ResetWalletModalView';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useForgetPassword } from './useForgetPassword';

/** Waits until the sheet has closed. */
const RESET_AFTER_MS = 500;

interface Props {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
}

/** For users who have forgotten the password: asks whether to delete everything. */
export function ResetWalletModalContainer({ isVisible, setVisible }: Props) {
  const { t } = useTranslation();
  const { resetAll, message, closeMessage } = useForgetPassword();
  return (
    <>
      <ResetWalletModalView
        visible={isVisible}
        setVisible={setVisible}
        titleI18nKey="resetAccountAlert_title_pleaseResetAccount"
        descI18nKey="resetAccountAlert_des_resetAccountDes"
        onPressReset={() => {
          setVisible(false);
          setTimeout(resetAll, RESET_AFTER_MS);
        }}
      />
      {message && (
        <Alert
          isVisible
          title={message.title && t(message.title)}
          message={t(message.subtitle)}
          centerButtonText={t(message.okButtonText ?? 'cmm_gotIt')}
          onCenterButtonClicked={() => {
            // The old message goes before its callback runs. After a failed deletion the callback
            // is the next attempt, which may report a new failure of its own.
            closeMessage();
            message.onOkPressedCallback?.();
          }}
        />
      )}
    </>
  );
}
