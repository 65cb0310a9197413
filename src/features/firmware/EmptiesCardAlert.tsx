import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import type { UpdateEmptiesCardError } from './firmwareUpdateRules';

interface Props {
  /** Why the wallet can't be kept. Hidden if undefined. */
  reason: UpdateEmptiesCardError | undefined;
  onCancel: () => void;
  onConfirm: () => void;
}

/** Warns before an update that erases the wallet on the card. */
export function EmptiesCardAlert({ reason, onCancel, onConfirm }: Props) {
  const { t } = useTranslation();
  return (
    <Alert
      isVisible={!!reason}
      title={t('firmwareUpdate_empties_title', { cardId: reason?.cardId })}
      message={t(reason?.isTooOld ? 'firmwareUpdate_empties_des' : 'firmwareUpdate_empties_des_unsaved')}
      leftButtonText={t('cmm_cancel')}
      onLeftButtonClicked={onCancel}
      isDestructive
      rightButtonText={t('firmwareUpdate_empties_btn')}
      onRightButtonClicked={onConfirm}
    />
  );
}
