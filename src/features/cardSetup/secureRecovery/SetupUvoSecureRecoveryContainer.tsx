/*
 * The screen on which the user enters a recovery phrase on the card, box by box.
 * `useSecureRecovery` holds the progress and talks to the card; this component gives it refs and
 * callbacks, passes its state to the view and turns its failures into alerts. The hook and
 * `EmptyCardConnection` share `executeRef`. The alerts are mounted next to the view and opened
 * through refs, and closing the reconnect or the forgotten alert lets the hook resume.
 */
import { useExecuteBleCardCommandsRef } from 'card/connection/BleCardConnectionContainer';
import { CardHasWalletError, DeviceChangedError } from 'card/errors/cardErrors';
import {
  CardConnectionErrorMapper,
  CardConnectionErrorActionType as Type,
} from 'card/errors/connectionErrorMapper';
import { CardUtils } from 'card/services/cardUtils';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { useKeepAwake } from '@/platform/keepAwake/keepAwake';
import { Alert, useAlertControllerRef } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { MINUTE } from '@/utils/time';
import { EmptyCardConnection } from '../emptyCard/EmptyCardConnection';
import {
  AddHardwareDefaultCoinsContainer,
  useAddHardwareDefaultCoinsRef,
} from '../onboarding/AddHardwareDefaultCoinsContainer';
import { ConfirmWithCardAlert } from './ConfirmWithCardAlert';
import { DisconnectedCardAlert } from './DisconnectedCardAlert';
import { InvalidRecoveryPhraseAlert, useInvalidRecoveryPhraseAlert } from './InvalidRecoveryPhraseAlert';
import { SetupUvoSecureRecoveryView } from './SetupUvoSecureRecoveryView';
import { EntryLostError, useSecureRecovery } from './useSecureRecovery';

/** For these errors, the connection shows an alert of its own. */
const hasOwnAlert = (error: unknown) =>
  error instanceof DeviceChangedError ||
  [Type.ShowBluetoothPoweredOffAlert, Type.ShowBluetoothUnauthorizedAlert, Type.ShowMessageAlert].includes(
    CardConnectionErrorMapper.toBleAction(error).type,
  );

export function SetupUvoSecureRecoveryContainer() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const { mnemonicLength } = useRouteParams('SETUP_UVO_SECURE_RECOVERY');
  // The card forgets the entry when it loses the link, and entering a whole phrase takes many
  // presses.
  useKeepAwake(30 * MINUTE);
  const executeRef = useExecuteBleCardCommandsRef();
  const addHardwareDefaultCoinsRef = useAddHardwareDefaultCoinsRef();
  const confirmAlert = useAlertControllerRef();
  const disconnectedAlert = useAlertControllerRef();
  const forgottenAlert = useAlertControllerRef();
  const invalidPhraseAlert = useInvalidRecoveryPhraseAlert();
  // The hook throws for a length other than 12, 18 or 24, which includes the NaN of a parameter
  // that isn't a number.
  const recovery = useSecureRecovery(Number(mnemonicLength), {
    executeRef,
    addHardwareDefaultCoinsRef,
    showConfirmWithCard: isVisible =>
      isVisible ? confirmAlert.current?.showAlert() : confirmAlert.current?.dismissAlert(),
    // The hook supplies `retry`, because it differs: after the confirmation of a word it clears
    // just that word, but after a failed seed creation it starts again at the first word.
    showInvalidPhrase: retry =>
      invalidPhraseAlert.current?.({ onRightButtonClicked: retry, onLeftButtonClicked: goBack }),
    onFailure: error => {
      if (error instanceof CardHasWalletError || hasOwnAlert(error)) return;
      // A lost entry means starting over, so it gets its own text. Other failures that get this
      // far, such as a dropped link, ask to reconnect.
      const alert = error instanceof EntryLostError ? forgottenAlert : disconnectedAlert;
      alert.current?.showAlert();
    },
  });
  return (
    <>
      <SetupUvoSecureRecoveryView
        wordLength={Number(mnemonicLength)}
        wordCount={recovery.wordCount}
        digitCount={recovery.digitCount}
        isKeyboardDisabled={recovery.isBusy}
        isConfirming={recovery.isConfirming}
        canCancelRound={recovery.canCancelRound}
        onPressBox={recovery.pressBox}
        onPressCancelRound={recovery.cancelThisRound}
        onPressBack={goBack}
      />
      <EmptyCardConnection
        executeRef={executeRef}
        onError={error => !hasOwnAlert(error)}
        onErrorAlertConfirmed={error =>
          // The card would refuse again.
          CardUtils.isRefusal(error) || error instanceof DeviceChangedError
            ? goBack()
            : disconnectedAlert.current?.showAlert()
        }
      />
      <AddHardwareDefaultCoinsContainer addHardwareDefaultCoinsRef={addHardwareDefaultCoinsRef} />
      <ConfirmWithCardAlert
        alertControllerRef={confirmAlert}
        onDismissed={() => confirmAlert.current?.dismissAlert()}
        onEnterAgain={
          recovery.canCancelRound
            ? () => {
                // Closed first, because `cancelThisRound` waits for the running status query to
                // end, and the alert would stay open until then.
                confirmAlert.current?.dismissAlert();
                recovery.cancelThisRound();
              }
            : undefined
        }
      />
      <DisconnectedCardAlert
        alertControllerRef={disconnectedAlert}
        onDismissed={() => {
          disconnectedAlert.current?.dismissAlert();
          // Repeats the step that failed. After a tap without a reply, that is `resumeWord`, which
          // clears the word unless the card has already accepted it.
          recovery.resume();
        }}
      />
      <Alert
        alertControllerRef={forgottenAlert}
        title={t('secureRecovery_forgotten_title')}
        message={t('secureRecovery_forgotten_des')}
        centerButtonText={t('ok')}
        onCenterButtonClicked={() => {
          forgottenAlert.current?.dismissAlert();
          // For a lost entry, the hook has stored the start of the recovery as the step to repeat.
          recovery.resume();
        }}
      />
      <InvalidRecoveryPhraseAlert showAlertRef={invalidPhraseAlert} />
    </>
  );
}
