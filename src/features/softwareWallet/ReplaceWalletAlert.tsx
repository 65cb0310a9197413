/*
 * Asks for confirmation in a destructive alert that is shown as long as `replaced` has a value. It
 * holds no state: the parent must clear `replaced` in both callbacks to close it.
 */
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import type { ReplacedWallet } from './replacedWallet';

interface Props {
  replaced: ReplacedWallet | undefined;
  /** The new wallet doesn't exist yet. */
  isNew?: boolean;
  onCancel: () => void;
  onReplace: () => void;
}

/** Must be confirmed before another wallet replaces the current one. */
export function ReplaceWalletAlert({ replaced, isNew = false, onCancel, onReplace }: Props) {
  const { t } = useTranslation();
  // An unopened wallet has its own text, which takes precedence over `isNew`. With 'unopened' and
  // `isNew` both set, the unopened text is shown.
  const message =
    replaced === 'unopened'
      ? t('overwriteWallet_des_unopened')
      : t(isNew ? 'overwriteWallet_des_new' : 'overwriteWallet_des');
  return (
    <Alert
      isVisible={!!replaced}
      title={t('overwriteWallet_title')}
      message={message}
      leftButtonText={t('btn_cancel')}
      onLeftButtonClicked={onCancel}
      isDestructive
      rightButtonText={t('overwriteWallet_btn')}
      onRightButtonClicked={onReplace}
    />
  );
}
