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

/** Runs actions on a card, once it is handed to a `BleCardConnectionContainer`. */
export const useExecuteBleCardCommandsRef = () => useRef(notDrawn);

/** What a screen does about failures itself. */
export interface ConnectionReactions {
  /** Answers true for a failure that the screen shows itself. `transportError` is there when a held card was gone. */
  onError?: ((error: unknown, transportError?: unknown) => boolean | undefined) | undefined;
  /** The screen's own words for a failure, in place of the general ones. */
  toMessage?: ((error: unknown) => string | undefined) | undefined;
  /** The person has read what went wrong. */
  onErrorAlertConfirmed?: ((error: unknown) => void) | undefined;
}

interface Props extends ConnectionReactions {
  executeRef: RefObject<ExecuteCardCommands>;
}

/** Brings a Bluetooth LE card within reach of a screen's actions, and shows how it goes. */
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
