import { Alert } from '@/ui/alert/Alert';
import { toListText } from '@/ui/i18n/listText';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  isVisible: boolean;
  /** Backup cards that were reset and don't have a new copy yet. */
  wipedBackupCardIds: string[];
  onStay: () => void;
  onLeave: () => void;
}

/** Warns that the cards would be left with different passwords. */
export function ChangeRoPwdLeaveResetAlert({ isVisible, wipedBackupCardIds, onStay, onLeave }: Props) {
  const { t } = useTranslation();
  const message = wipedBackupCardIds.length
    ? t('changeRoPwd_leave_des_wiped', { cardIds: toListText(wipedBackupCardIds) })
    : t('changeRoPwd_leave_des');
  return (
    <Alert
      isVisible={isVisible}
      title={t('changeRoPwd_leave_title')}
      message={message}
      isDestructive
      leftButtonText={t('changeRoPwd_leave_btn_stay')}
      onLeftButtonClicked={onStay}
      rightButtonText={t('btn_leave')}
      onRightButtonClicked={onLeave}
    />
  );
}
