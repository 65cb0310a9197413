import {
  BleCardConnectionContainer,
  useExecuteBleCardCommandsRef,
} from 'card/connection/BleCardConnectionContainer';
import {
  CardConnectionErrorMapper,
  CardConnectionErrorActionType as Type,
} from 'card/errors/connectionErrorMapper';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { useAlertControllerRef } from '@/ui/alert/Alert';
import {
  AddHardwareDefaultCoinsContainer,
  useAddHardwareDefaultCoinsRef,
} from '../onboarding/AddHardwareDefaultCoinsContainer';
import { ConfirmWithCardAlert } from './ConfirmWithCardAlert';
import { DisconnectedCardAlert } from './DisconnectedCardAlert';
import { InvalidRecoveryPhraseAlert, useInvalidRecoveryPhraseAlert } from './InvalidRecoveryPhraseAlert';
import { SetupUvoSecureRecoveryView } from './SetupUvoSecureRecoveryView';
import { useSecureRecovery } from './useSecureRecovery';

/** Bluetooth that is off, or forbidden, has an alert that says what to do. All else says: bring the card back. */
const isAboutBluetooth = (error: unknown) =>
  [Type.ShowBluetoothPoweredOffAlert, Type.ShowBluetoothUnauthorizedAlert].includes(
    CardConnectionErrorMapper.toBleAction(error).type,
  );

export function SetupUvoSecureRecoveryContainer() {
  const goBack = useGoBack();
  const { mnemonicLength } = useRouteParams('SETUP_UVO_SECURE_RECOVERY');
  const executeRef = useExecuteBleCardCommandsRef();
  const addHardwareDefaultCoinsRef = useAddHardwareDefaultCoinsRef();
  const confirmAlert = useAlertControllerRef();
  const disconnectedAlert = useAlertControllerRef();
  const invalidPhraseAlert = useInvalidRecoveryPhraseAlert();
  const recovery = useSecureRecovery(Number(mnemonicLength), {
    executeRef,
    addHardwareDefaultCoinsRef,
    showConfirmWithCard: isVisible =>
      isVisible ? confirmAlert.current?.showAlert() : confirmAlert.current?.dismissAlert(),
    showInvalidPhrase: retry =>
      invalidPhraseAlert.current?.({ onRightButtonClicked: retry, onLeftButtonClicked: goBack }),
    onFailure: error => {
      if (!isAboutBluetooth(error)) disconnectedAlert.current?.showAlert();
    },
  });
  return (
    <>
      <SetupUvoSecureRecoveryView
        wordLength={Number(mnemonicLength)}
        wordCount={recovery.wordCount}
        digitCount={recovery.digitCount}
        isKeyboardDisabled={recovery.isBusy}
        canCancelRound={recovery.canCancelRound}
        onPressBox={recovery.pressBox}
        onPressCancelRound={recovery.cancelThisRound}
        onPressBack={goBack}
      />
      <BleCardConnectionContainer
        executeRef={executeRef}
        onError={error => !isAboutBluetooth(error)}
        onErrorAlertConfirmed={() => disconnectedAlert.current?.showAlert()}
      />
      <AddHardwareDefaultCoinsContainer addHardwareDefaultCoinsRef={addHardwareDefaultCoinsRef} />
      <ConfirmWithCardAlert
        alertControllerRef={confirmAlert}
        onDismissed={() => confirmAlert.current?.dismissAlert()}
      />
      <DisconnectedCardAlert
        alertControllerRef={disconnectedAlert}
        onDismissed={() => {
          disconnectedAlert.current?.dismissAlert();
          recovery.resume();
        }}
      />
      <InvalidRecoveryPhraseAlert showAlertRef={invalidPhraseAlert} />
    </>
  );
}
