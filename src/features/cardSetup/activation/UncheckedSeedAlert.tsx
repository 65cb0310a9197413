/*
 * Offers two ways on when the recovery phrase may be unrecorded: reset the card on the left, or
 * enter the sum on the right.
 */
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  isVisible: boolean;
  onCancel: () => void;
  onEnterSum: () => void;
  onReset: () => void;
}

/** Shown if the user may not have written down the card's recovery phrase. */
export function UncheckedSeedAlert({ isVisible, onCancel, onEnterSum, onReset }: Props) {
  const { t } = useTranslation();
  return (
    <Alert
      isVisible={isVisible}
      title={t('uncheckedSeed_title')}
      message={t('uncheckedSeed_des')}
      leftButtonText={t('uncheckedSeed_btn_reset')}
      onLeftButtonClicked={onReset}
      rightButtonText={t('uncheckedSeed_btn_sum')}
      onRightButtonClicked={onEnterSum}
      onAndroidHardwareBackPressed={onCancel}
    />
  );
}
