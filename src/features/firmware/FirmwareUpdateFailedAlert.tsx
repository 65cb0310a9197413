/*
 * Offers to skip or retry after a failed update. The parent opens the alert through the ref, and
 * the message depends on whether the wallet on the card is already gone.
 */
import type { RefObject } from 'react';
import { Alert, type AlertController } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  /**
   * Shared with the parent, and empty while no alert is mounted, hence the optional calls.
   */
  alertControllerRef: RefObject<AlertController | undefined>;
  /** The alert closes by itself. */
  onSkip: () => void;
  onRetry: () => void;
  /** The update has erased the wallet. */
  isCardEmpty?: boolean;
}

export function FirmwareUpdateFailedAlert({
  alertControllerRef,
  onSkip,
  onRetry,
  isCardEmpty = false,
}: Props) {
  const { t } = useTranslation();
  return (
    <Alert
      alertControllerRef={alertControllerRef}
      title={t('dialog_setting_firmware_update_fail_str')}
      message={t(isCardEmpty ? 'firmwareUpdate_empties_cutOff' : 'tv_firmware_update_message4')}
      leftButtonText={t('btn_skip')}
      onLeftButtonClicked={onSkip}
      rightButtonText={t('btn_retry')}
      onRightButtonClicked={() => {
        // Closed before the retry starts, so that the old failure doesn't cover the new attempt.
        alertControllerRef.current?.dismissAlert();
        onRetry();
      }}
    />
  );
}
