import { ResetWalletModalView } from '@/ui/alert/ResetWalletModalView';
import { useThrottle } from '@/utils/hooks/useThrottle';
import { useForgetPassword } from './useForgetPassword';

const ONCE_IN_MS = 5000;
/** The sheet has gone before everything else does. */
const RESET_AFTER_MS = 500;

interface Props {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
}

/** Asks whether everything shall be erased, for want of the password. */
export function ResetWalletModalContainer({ isVisible, setVisible }: Props) {
  const { resetAll } = useForgetPassword();
  const reset = useThrottle(() => {
    setVisible(false);
    setTimeout(resetAll, RESET_AFTER_MS);
  }, ONCE_IN_MS);
  return (
    <ResetWalletModalView
      visible={isVisible}
      setVisible={setVisible}
      titleI18nKey="resetAccountAlert_title_pleaseResetAccount"
      descI18nKey="resetAccountAlert_des_resetAccountDes"
      onPressReset={reset}
    />
  );
}
