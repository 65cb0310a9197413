import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  isVisible: boolean;
  /** What takes its place is not there yet. */
  isNew?: boolean;
  onCancel: () => void;
  onReplace: () => void;
}

/** Asked on every road to a wallet of the phone, before the one that is there goes. */
export function ReplaceWalletAlert({ isVisible, isNew = false, onCancel, onReplace }: Props) {
  const { t } = useTranslation();
  return (
    <Alert
      isVisible={isVisible}
      title={t('overwriteWallet_title')}
      message={t(isNew ? 'overwriteWallet_des_new' : 'overwriteWallet_des')}
      leftButtonText={t('btn_cancel')}
      onLeftButtonClicked={onCancel}
      isDestructive
      rightButtonText={t('overwriteWallet_btn')}
      onRightButtonClicked={onReplace}
    />
  );
}
