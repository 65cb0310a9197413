/*
 * Runs a firmware update over the card connection and passes its state to the view. The use case
 * supplies the progress, and the version it returns is kept as the sign of success. A failure
 * arrives twice: the rejected promise is only logged, while the connection's error handler decides
 * whether to offer a retry.
 */
import {
  BleCardConnectionContainer,
  useExecuteBleCardCommandsRef,
} from 'card/connection/BleCardConnectionContainer';
import {
  CardConnectionErrorMapper,
  CardConnectionErrorActionType as Type,
} from 'card/errors/connectionErrorMapper';
import { useState } from 'react';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { Alert, useAlertControllerRef } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CardType } from '@/utils/cardId';
import { UvoFirmwareUpdateView } from './UvoFirmwareUpdateView';
import { useUpdateFirmwareUseCase } from './useUpdateFirmwareUseCase';

/** New firmware for a card. Until now, only Uvo cards come here. */
export function FirmwareUpdateScreen() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const params = useRouteParams('FIRMWARE_UPDATE');
  const { cardType, cardId } = params;
  // Throwing, unlike an early return, can't lead to a finished render with fewer hooks. The check
  // also narrows `cardId` to a non-empty string for `update`.
  if (cardType !== CardType.UVO || !cardId) {
    throw new Error(`FirmwareUpdateScreen >>> unsupported route params: ${JSON.stringify(params)}`);
  }
  const executeRef = useExecuteBleCardCommandsRef();
  const failedAlert = useAlertControllerRef();
  const { progress, updateFirmware } = useUpdateFirmwareUseCase(executeRef);
  const [installedVersion, setInstalledVersion] = useState<number>();

  const update = async () => {
    try {
      // `cardId` is repeated after the spread because the check above narrowed the constant, not
      // the field in `params`. If the update fails, the version stays as it was.
      setInstalledVersion((await updateFirmware({ ...params, cardId })).seVersion);
    } catch (error) {
      console.log('FirmwareUpdate.onError error: ', error);
    }
  };

  /** Whether the update itself was cut off, or the card never reached. */
  const showFailure = (error: unknown) => {
    const { type } = CardConnectionErrorMapper.toBleAction(error);
    // Only these two kinds of error open the retry alert. For others the result is false, which
    // leaves them to the connection.
    const isCutOff = type === Type.ShowConnectFailedPanel || type === Type.ShowMessageAlert;
    if (isCutOff) failedAlert.current?.showAlert();
    return isCutOff;
  };

  return (
    <>
      <UvoFirmwareUpdateView
        cardType={cardType}
        progress={progress}
        installedVersion={installedVersion}
        onPressBack={goBack}
        onPressUpdate={update}
      />
      <BleCardConnectionContainer executeRef={executeRef} onError={showFailure} />
      <Alert
        alertControllerRef={failedAlert}
        title={t('dialog_setting_firmware_update_fail_str')}
        message={t('tv_firmware_update_message4')}
        leftButtonText={t('btn_skip')}
        onLeftButtonClicked={() => failedAlert.current?.dismissAlert()}
        rightButtonText={t('btn_retry')}
        onRightButtonClicked={() => {
          // Closed before the new attempt, so that another failure can show the alert again.
          failedAlert.current?.dismissAlert();
          void update();
        }}
      />
    </>
  );
}
