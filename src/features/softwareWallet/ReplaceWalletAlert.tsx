import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  isVisible: boolean;
  /** The new wallet doesn't exist yet. */
  isNew?: boolean;
  onCancel: () => void;
  onReplace: () => void;
}

/** Must be confirmed before another wallet replaces the current one. */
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
