/*
 * Explains why a coin can't be selected yet: the card needs a firmware update or a reset. Both
 * alerts derive their visibility from the one obstacle, so at most one is open.
 */
import { FirmwareUpdateRequiredAlert } from 'card/firmware/FirmwareUpdateRequiredAlert';
import { type CardObstacle, UiAddCoinWalletItemStatus as Status } from '@/services/wallets/canHold';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  /**
   * `undefined` hides both alerts. `onClose` has to clear this value in the parent, because
   * nothing in here closes them.
   */
  obstacle: CardObstacle | undefined;
  onClose: () => void;
}

export function AddCoinAlert({ obstacle, onClose }: Props) {
  const { t } = useTranslation();

  return (
    <>
      <FirmwareUpdateRequiredAlert
        visible={obstacle === Status.CannotSelect_NeedFirmwareUpdate}
        onDismissed={onClose}
      />
      <Alert
        isVisible={obstacle === Status.CannotSelect_NeedResetCard}
        title={t('tv_setting_reset_card_str')}
        message={t('ada_1_des_resetcard')}
        centerButtonText={t('cmm_gotIt')}
        onCenterButtonClicked={onClose}
      />
    </>
  );
}
