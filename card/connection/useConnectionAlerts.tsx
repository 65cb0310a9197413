/*
 * Keeps one failure at a time and shows it in one of several alerts. Two of them are opened
 * through refs, while the general one follows the action it gets as a prop. Closing an alert or
 * trying again clears the failure and then settles its answer, which the caller of the session is
 * waiting for.
 */
import { type ReactNode, useState } from 'react';
import { useAlertControllerRef } from '@/ui/alert/Alert';
import { CardWalletInBackupAreaError } from '../errors/cardErrors';
import {
  type CardConnectionErrorAction,
  CardConnectionErrorActionType as Type,
} from '../errors/connectionErrorMapper';
import type { ConnectingMethod } from '../firmware/firmwareUpdateRouteParams';
import { NoAppletErrorAlert } from '../firmware/NoAppletErrorAlert';
import { ConnectionFailureAlert } from './ConnectionFailureAlert';
import type { CardCommandOptions } from './cardSessions';
import { DeviceChangedAlert, useDeviceChangedAlertControllerRef } from './DeviceChangedAlert';

interface Failure {
  error: unknown;
  action: CardConnectionErrorAction;
  options: CardCommandOptions;
  /** Set if the action can be repeated. The caller waits until it is called. */
  answer?: ((isWantedAgain: boolean) => void) | undefined;
}

interface ConnectionAlerts {
  show: (failure: Failure) => void;
  /** Must be rendered by the component. */
  alerts: ReactNode;
}

/** Alerts for errors of a card, over Bluetooth LE or NFC. `onConfirmed` is called when the user has closed one. */
export function useConnectionAlerts(
  connectingMethod: ConnectingMethod,
  onConfirmed: ((error: unknown) => void) | undefined,
  errorButtonTestId?: string,
): ConnectionAlerts {
  const [failure, setFailure] = useState<Failure>();
  const noAppletAlert = useAlertControllerRef();
  const deviceChangedAlert = useDeviceChangedAlertControllerRef();

  const show = (next: Failure) => {
    const { type, connectingCardId, unfitness } = next.action;
    // A failure that is replaced counts as declined, otherwise its caller would wait forever.
    failure?.answer?.(false);
    setFailure(next);
    if (type === Type.ShowNoAppletAlert) noAppletAlert.current?.showAlert();
    if (type === Type.ShowDeviceChangedAlert)
      deviceChangedAlert.current?.showAlert(connectingCardId, unfitness);
  };

  // Shared by all three alerts, so it dismisses both that have a ref, whichever was open.
  const confirm = () => {
    noAppletAlert.current?.dismissAlert();
    deviceChangedAlert.current?.dismissAlert();
    setFailure(undefined);
    // `failure` is still the one of this render, although the state has just been cleared. The
    // screen hears of it before the waiting caller goes on.
    if (failure) onConfirmed?.(failure.error);
    failure?.answer?.(false);
  };

  // Doesn't call `onConfirmed`, because the action goes on: the answer true lets the caller repeat
  // it.
  const tryAgain = () => {
    setFailure(undefined);
    failure?.answer?.(true);
  };

  // Without an `answer` there is nobody to repeat the action, so `onTryAgain` stays undefined.
  return {
    show,
    alerts: (
      <>
        <ConnectionFailureAlert
          action={failure?.action}
          buttonTestId={errorButtonTestId}
          onDismissed={confirm}
          onTryAgain={failure?.answer && tryAgain}
        />
        <NoAppletErrorAlert
          alertControllerRef={noAppletAlert}
          connectingMethod={connectingMethod}
          isWalletKept={failure?.error instanceof CardWalletInBackupAreaError}
          setupUvoInfo={failure?.options}
          onDismissed={confirm}
        />
        <DeviceChangedAlert alertControllerRef={deviceChangedAlert} onDismissed={confirm} />
      </>
    ),
  };
}
