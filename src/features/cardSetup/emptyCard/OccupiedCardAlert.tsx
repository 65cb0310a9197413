/*
 * Asks what to do with a card that already holds a wallet, reset it or open it, and warns that the
 * wallet may be someone else's. It only reports the answer; the parent hides the alert and acts.
 */
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WarningCard } from '@/ui/status/WarningCard';

interface Props {
  isVisible: boolean;
  /**
   * Wired to the Android back button, since both visible buttons stand for an action.
   */
  onCancel: () => void;
  onOpen: () => void;
  onReset: () => void;
}

/** Before the wallet on a card is opened that this phone may not have made. */
export function OccupiedCardAlert({ isVisible, onCancel, onOpen, onReset }: Props) {
  const { t } = useTranslation();
  return (
    <Alert
      isVisible={isVisible}
      title={t('occupiedCard_title')}
      message={t('occupiedCard_des')}
      centerComponent={<WarningCard text={t('card_des_whoseWallet')} />}
      leftButtonText={t('uncheckedSeed_btn_reset')}
      onLeftButtonClicked={onReset}
      rightButtonText={t('occupiedCard_btn_open')}
      onRightButtonClicked={onOpen}
      onAndroidHardwareBackPressed={onCancel}
    />
  );
}
