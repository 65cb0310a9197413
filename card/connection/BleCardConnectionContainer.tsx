import { type RefObject, useRef, useState } from 'react';
import { useAlertControllerRef } from '@/ui/alert/Alert';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import {
  type CardConnectionErrorAction,
  CardConnectionErrorMapper,
  CardConnectionErrorActionType as Type,
} from '../errors/connectionErrorMapper';
import { NoAppletErrorAlert } from '../firmware/NoAppletErrorAlert';
import { BleCardConnectionView } from './BleCardConnectionView';
import { BleSessions } from './bleSessions';
import { CardSheet } from './CardSheet';
import { ConnectionFailureAlert } from './ConnectionFailureAlert';
import type { CardCommandOptions, ExecuteCardCommands } from './cardSessions';
import { DeviceChangedAlert, useDeviceChangedAlertControllerRef } from './DeviceChangedAlert';
import { HintPressingCardModal } from './HintPressingCardModal';
import { useCardConnection } from './useCardConnection';
import { useCardSessions } from './useCardSessions';

const notDrawn: ExecuteCardCommands = async () => {
  throw new Error('useExecuteBleCardCommandsRef >>> no BleCardConnectionContainer is drawn');
};

/** Runs actions on a card, once it is handed to a `BleCardConnectionContainer`. */
export const useExecuteBleCardCommandsRef = () => useRef(notDrawn);

/** What a screen does about failures itself. */
export interface ConnectionReactions {
  /** Answers true for a failure that the screen shows itself. */
  onError?: ((error: unknown) => boolean | undefined) | undefined;
  /** The person has read what went wrong. */
  onErrorAlertConfirmed?: ((error: unknown) => void) | undefined;
}

interface Props extends ConnectionReactions {
  executeRef: RefObject<ExecuteCardCommands>;
}

/** Brings a Bluetooth LE card within reach of a screen's actions, and shows how it goes. */
export function BleCardConnectionContainer({ executeRef, onError, onErrorAlertConfirmed }: Props) {
  const { t } = useTranslation();
  const { connect, disconnect } = useCardConnection();
  const [failure, setFailure] = useState<{
    error: unknown;
    action: CardConnectionErrorAction;
    options: CardCommandOptions;
  }>();
  const noAppletAlert = useAlertControllerRef();
  const deviceChangedAlert = useDeviceChangedAlertControllerRef();

  const present = (error: unknown, options: CardCommandOptions) => {
    if (onError?.(error)) return;
    const action = CardConnectionErrorMapper.toBleAction(error);
    const { type, connectingCardId } = action;
    setFailure({ error, action, options });
    if (type === Type.ShowNoAppletAlert) noAppletAlert.current?.showAlert();
    if (type === Type.ShowDeviceChangedAlert) deviceChangedAlert.current?.showAlert(connectingCardId);
  };

  const confirm = () => {
    noAppletAlert.current?.dismissAlert();
    deviceChangedAlert.current?.dismissAlert();
    setFailure(undefined);
    if (failure) onErrorAlertConfirmed?.(failure.error);
  };

  const needs = useLatestRef({ connect, disconnect, present });
  const { session, cancel } = useCardSessions(
    executeRef,
    () =>
      new BleSessions({
        connect: request => needs.current.connect(request),
        disconnect: () => needs.current.disconnect(),
        present: (error, options) => needs.current.present(error, options),
      }),
  );
  const options = session.phase === 'working' ? session.options : {};
  const textOf = (key: TextKey | undefined) => (key ? t(key) : undefined);
  return (
    <>
      <CardSheet visible={session.phase === 'connecting'} title={t('cmm_connectCardRequest')}>
        <BleCardConnectionView
          cardId={session.phase === 'connecting' ? (session.cardId ?? '') : ''}
          onCancel={cancel}
        />
      </CardSheet>
      <HintPressingCardModal
        visible={!!options.hintPressingCard}
        title={textOf(options.hintPressingCardTitleKey)}
        description={textOf(options.hintPressingCardDescriptionKey)}
        onPressCancel={cancel}
      />
      <ConnectionFailureAlert action={failure?.action} onDismissed={confirm} />
      <NoAppletErrorAlert
        alertControllerRef={noAppletAlert}
        connectingMethod="ble"
        setupUvoInfo={failure?.options}
        onDismissed={confirm}
      />
      <DeviceChangedAlert alertControllerRef={deviceChangedAlert} onDismissed={confirm} />
    </>
  );
}
