import { type RefObject, useRef } from 'react';
import { ActivityIndicator } from 'react-native';
import { useKeepAwake } from '@/platform/keepAwake/keepAwake';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useTheme } from '@/ui/theme/useTheme';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { MINUTE } from '@/utils/time';
import {
  CardConnectionErrorMapper,
  CardConnectionErrorActionType as Type,
  toMessageAction,
} from '../errors/connectionErrorMapper';
import { SessionQueueFullError } from '../sessionQueue';
import { BleCardConnectionView } from './BleCardConnectionView';
import { BleSessions } from './bleSessions';
import { CardProgress } from './CardProgress';
import { CardSheet } from './CardSheet';
import type { CardCommandOptions, ExecuteCardCommands, RetryAnswer } from './cardSessions';
import { HintPressingCardModal } from './HintPressingCardModal';
import { useCardConnection } from './useCardConnection';
import { useCardSessions } from './useCardSessions';
import { useConnectionAlerts } from './useConnectionAlerts';
import { useLongWait } from './useLongWait';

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
  const { colors } = useTheme();
  const { connect, disconnect } = useCardConnection();
  const { show, alerts } = useConnectionAlerts('ble', onErrorAlertConfirmed);

  const present = (error: unknown, options: CardCommandOptions): RetryAnswer => {
    if (!(error instanceof SessionQueueFullError) && onError?.(error)) return undefined;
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
  // Its owner reads what the card asks. An iPhone that falls asleep meanwhile no longer hears the answer.
  useKeepAwake(5 * MINUTE, session.phase !== 'idle');
  const isWaiting = session.phase === 'waiting';
  const isLongWait = useLongWait(isWaiting);
  const options = session.phase === 'working' ? session.options : {};
  const textOf = (key: TextKey | undefined) => (key ? t(key) : undefined);
  return (
    <>
      <CardSheet
        visible={isLongWait || session.phase === 'connecting'}
        title={t(isWaiting ? 'nfc_title_waiting' : 'cmm_connectCardRequest')}
      >
        {isWaiting ? (
          <CardProgress text={t('bleConnect_des_waiting')} onCancel={cancel}>
            <ActivityIndicator size="large" color={colors.text1} />
          </CardProgress>
        ) : (
          <BleCardConnectionView
            cardId={session.phase === 'connecting' ? (session.cardId ?? '') : ''}
            copiesFor={session.phase === 'connecting' ? session.copiesFor : undefined}
            onCancel={cancel}
          />
        )}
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
