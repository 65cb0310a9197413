/*
 * Connects the update flow with the Bluetooth connection, the update view and the alerts. Pressing
 * the button starts `update`, which hands the card's command runner to the flow. Errors from the
 * connection arrive in `showFailure`, which either handles them or leaves them to the connection
 * container. If the update would erase the wallet, it has to be confirmed first, and is then
 * started again with that consent.
 */
import {
  BleCardConnectionContainer,
  type ConnectionReactions,
  type useExecuteBleCardCommandsRef,
} from 'card/connection/BleCardConnectionContainer';
import { CardPicture } from 'card/connection/CardPicture';
import type { FirmwareUpdateRouteParams } from 'card/firmware/firmwareUpdateRouteParams';
import { BACKUP_VERSION } from 'qdm-sdk/version.table';
import { useState } from 'react';
import { useRootNavigation } from '@/features/navigation/hooks';
import { FirmwareUpdateNoNetworkAlert } from '@/features/roSetup/activation/useRequireNetwork';
import { useAlertControllerRef } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RouteName } from '@/utils/routeName.table';
import { EmptiesCardAlert } from './EmptiesCardAlert';
import { FirmwareUpdateFailedAlert } from './FirmwareUpdateFailedAlert';
import { FirmwareUpdateView } from './FirmwareUpdateView';
import {
  FirmwareUpdateErrorAction as Action,
  FirmwareUpdateErrorMapper,
  UpdateEmptiesCardError,
} from './firmwareUpdateRules';
import { useFirmwareUpdateFlow } from './useFirmwareUpdateFlow';

interface Props extends Pick<ConnectionReactions, 'onError'> {
  params: FirmwareUpdateRouteParams;
  /**
   * Read when an update starts and not during rendering, so each attempt uses the current
   * function.
   */
  executeRef: ReturnType<typeof useExecuteBleCardCommandsRef>;
  /** Whether there is new firmware for the card's microcontroller too. */
  hasNewMcu?: (mcuVersion: string) => boolean;
  /**
   * Not called after an update for which the user has accepted the loss of the wallet.
   */
  onUpdated?: () => void;
}

/** Updates a card's firmware over Bluetooth LE. `onError` is called before the default handling. */
export function BleFirmwareUpdate({ params, executeRef, hasNewMcu, onUpdated, onError }: Props) {
  const { t } = useTranslation();
  const failedAlert = useAlertControllerRef();
  // Holds the versions and the progress of the update, and is shared by the view and the alerts.
  const flow = useFirmwareUpdateFlow(params);
  // Without firmware, there is no wallet to lose.
  const losesWallet = flow.current.seVersion > 0 && flow.current.seVersion < BACKUP_VERSION;

  // The error that asks for consent. While it is set, the confirmation is open.
  const [emptying, setEmptying] = useState<UpdateEmptiesCardError>();
  /** True once the user has accepted the loss of the wallet: the card may be empty from then on. */
  const [isEmptied, setIsEmptied] = useState(false);
  const navigation = useRootNavigation();

  // By default, consent once given also holds for later attempts, so a retry after an interruption
  // doesn't ask again.
  const update = (acceptsLoss = isEmptied) =>
    void flow.update(executeRef.current, undefined, acceptsLoss).then(
      () => {
        // An empty card has no keys to read.
        if (!acceptsLoss) onUpdated?.();
      },
      // The error has already been shown.
      () => {},
    );

  // Returns true if the error has been dealt with here, and false if the connection container
  // should show it.
  const showFailure = (error: unknown) => {
    // This is a question to the user rather than a failure, so it is neither reported nor passed
    // to `onError`.
    if (error instanceof UpdateEmptiesCardError) {
      setEmptying(error);
      return true;
    }
    flow.reportConnectionError(error);
    // A parent that returns true has handled the error itself, so no alert follows.
    if (onError?.(error)) return true;
    // If it hasn't begun yet, the connection says why.
    const isInterrupted = FirmwareUpdateErrorMapper.toAction(error) === Action.ShowUpdateFailedAlert;
    if (isInterrupted) failedAlert.current?.showAlert();
    return isInterrupted;
  };

  // Replaces the connection's message only if the wrong card may have been used. Otherwise,
  // undefined leaves the choice to the container.
  const toMessage = (error: unknown) =>
    FirmwareUpdateErrorMapper.toAction(error) === Action.ShowCheckCardIdAlert
      ? t('firmwareUpdate_alert_checkCardId')
      : undefined;

  return (
    <>
      <FirmwareUpdateView
        flow={flow}
        picture={<CardPicture width={130} height={208} />}
        cardType={params.cardType}
        state={flow.stateOf(!!hasNewMcu?.(flow.current.mcuVersion))}
        warningKey={losesWallet ? 'firmwareUpdate_available_des_noBackup' : undefined}
        offerKey="firmwareUpdate_available_des"
        progressKey="firmwareUpdate_progress_des"
        onPressUpdate={() => update()}
        onPressRestore={
          isEmptied ? () => navigation.replace(RouteName.SETUP_HARDWARE_SELECT_CARD_TYPE) : undefined
        }
      />
      <BleCardConnectionContainer executeRef={executeRef} onError={showFailure} toMessage={toMessage} />
      <FirmwareUpdateFailedAlert
        alertControllerRef={failedAlert}
        onSkip={() => failedAlert.current?.dismissAlert()}
        onRetry={() => update()}
        isCardEmpty={isEmptied}
      />
      <FirmwareUpdateNoNetworkAlert alertControllerRef={flow.noNetworkAlertRef} />
      <EmptiesCardAlert
        reason={emptying}
        onCancel={() => setEmptying(undefined)}
        onConfirm={() => {
          setEmptying(undefined);
          setIsEmptied(true);
          // The consent is passed directly, because `isEmptied` is still false in this render: the
          // new state only arrives with the next one.
          update(true);
        }}
      />
    </>
  );
}
