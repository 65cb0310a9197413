import { type RefObject, useRef } from 'react';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import {
  CardConnectionErrorMapper,
  CardConnectionErrorActionType as Type,
  toMessageAction,
} from '../errors/connectionErrorMapper';
import { BleCardConnectionView } from './BleCardConnectionView';
import { BleSessions } from './bleSessions';
import { CardSheet } from './CardSheet';
import type { CardCommandOptions, ExecuteCardCommands, RetryAnswer } from './cardSessions';
import { HintPressingCardModal } from './HintPressingCardModal';
import { useCardConnection } from './useCardConnection';
import { useCardSessions } from './useCardSessions';
import { useConnectionAlerts } from './useConnectionAlerts';

const notDrawn: ExecuteCardCommands = async () => {
  throw new Error('useExecuteBleCardCommandsRef >>> no BleCardConnectionContainer is drawn');
};

/** A ref to a function that runs actions on a card. It works once it was passed to a `BleCardConnectionContainer`. */
export const useExecuteBleCardCommandsRef = () => useRef(notDrawn);

/** How a screen handles errors itself. */
export interface ConnectionReactions {
  /** Return true if the screen shows the error itself. `transportError` is set if the card was removed. */
  onError?: ((error: unknown, transportError?: unknown) => boolean | undefined) | undefined;
  /** The screen's own text for an error, instead of the general one. */
  toMessage?: ((error: unknown) => string | undefined) | undefined;
  /** The user has closed the error message. */
  onErrorAlertConfirmed?: ((error: unknown) => void) | undefined;
}

interface Props extends ConnectionReactions {
  executeRef: RefObject<ExecuteCardCommands>;
}

/** Connects a Bluetooth LE card for a screen's actions, and shows the progress. */
export function BleCardConnectionContainer({ executeRef, onError, toMessage, onErrorAlertConfirmed }: Props) {
  const { t } = useTranslation();
  const { connect, disconnect } = useCardConnection();
  const { show, alerts } = useConnectionAlerts('ble', onErrorAlertConfirmed);

  const present = (error: unknown, options: CardCommandOptions): RetryAnswer => {
    if (onError?.(error)) return undefined;
    const action = toMessageAction(toMessage?.(error)) ?? CardConnectionErrorMapper.toBleAction(error);
    if (action.type === Type.ShowConnectFailedPanel) {
      return new Promise(answer => show({ error, action, options, answer }));
    }
    show({ error, action, options });
    return undefined;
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
        cardId={options.cardId}
        title={textOf(options.hintPressingCardTitleKey)}
        description={textOf(options.hintPressingCardDescriptionKey)}
        onPressCancel={cancel}
      />
      {alerts}
    </>
  );
}
