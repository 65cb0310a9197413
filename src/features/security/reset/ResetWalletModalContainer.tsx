import { Alert } from '@/ui/alert/Alert';
import { ResetWalletModalView } from '@/ui/alert/ResetWalletModalView';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useThrottle } from '@/utils/hooks/useThrottle';
import { failure, useForgetPassword } from './useForgetPassword';

const ONCE_IN_MS = 5000;
/** Waits until the sheet has closed. */
const RESET_AFTER_MS = 500;

interface Props {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
}

/** For users who have forgotten the password: asks whether to delete everything. */
export function ResetWalletModalContainer({ isVisible, setVisible }: Props) {
  const { t } = useTranslation();
  const { resetAll, hasFailed, tryAgain } = useForgetPassword();
  const reset = useThrottle(() => {
    setVisible(false);
    setTimeout(resetAll, RESET_AFTER_MS);
  }, ONCE_IN_MS);
  return (
    <>
      <ResetWalletModalView
        visible={isVisible}
        setVisible={setVisible}
        titleI18nKey="resetAccountAlert_title_pleaseResetAccount"
        descI18nKey="resetAccountAlert_des_resetAccountDes"
        onPressReset={reset}
      />
      <Alert
        isVisible={hasFailed}
        title={t(failure.title)}
        message={t(failure.subtitle)}
        centerButtonText={t(failure.okButtonText)}
        onCenterButtonClicked={tryAgain}
      />
    </>
  );
}
