import { type RefObject, useEffect, useRef, useState } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { useKeepAwake } from '@/platform/keepAwake/keepAwake';
import { i18n } from '@/ui/i18n/i18n';
import { useRootLoadingDisplayingEffect } from '@/ui/loading/useRootLoadingView';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { MINUTE } from '@/utils/time';
import type { ConnectionReactions } from '../connection/BleCardConnectionContainer';
import type { CardCommandOptions, ExecuteCardCommands, RetryAnswer } from '../connection/cardSessions';
import { useCardSessions } from '../connection/useCardSessions';
import { useConnectionAlerts } from '../connection/useConnectionAlerts';
import {
  type CardConnectionErrorAction,
  CardConnectionErrorMapper,
  CardConnectionErrorActionType as Type,
  toMessageAction,
} from '../errors/connectionErrorMapper';
import { NfcSheet } from './NfcSheet';
import { NfcErrorUtils } from './nfcErrorUtils';
import { NfcManager, NfcSessionQueueFullError } from './nfcManager';
import { NfcSessions } from './nfcSessions';
import { PairDeviceErrorModalContainer } from './PairDeviceErrorModalContainer';
import { runAfterNfcModalDismissed } from './runAfterNfcModalDismissed';

const notDrawn: ExecuteCardCommands = async () => {
  throw new Error('useExecuteNfcCardCommandsRef >>> no NfcCardScannerContainer is drawn');
};

/**
 * A ref to a function that runs actions on a card held to the phone. It works once it was passed to an
 * `NfcCardScannerContainer`. Each call is one tap: the options specify the expected card, the action runs while it is
 * held, and the promise resolves when the sheet has closed.
 */
export const useExecuteNfcCardCommandsRef = () => useRef(notDrawn);

interface Props extends ConnectionReactions {
  executeRef: RefObject<ExecuteCardCommands>;
  /** If the card isn't empty as expected, offers to open its wallet. */
  recoverWalletOptionVisibleOnErrorModal?: boolean | undefined;
  /** For the button that closes the error alert. */
  errorButtonTestId?: string;
  /** The text in the sheet while the action runs, if its progress is known. */
  progressText?: string | undefined;
  /** Why the user may want to take the card away. */
  warning?: string | undefined;
  /** Set while the action is still being prepared. Called if the user cancels that. */
  onPreparationCanceled?: (() => void) | undefined;
}

function reportUnhandledSessionErrorToSentry(error: unknown): void {
  SentryWrapper.reportError(error, { domain: SentryDomain.AppCore, caller: 'NfcCardScannerContainer' });
}

/** The message for errors that have no text of their own. */
function toGeneralAction(error: unknown, transportError: unknown): CardConnectionErrorAction {
  if (transportError) {
    return {
      type: Type.ShowMessageAlert,
      titleKey: 'cardError_title_senseInterrupted',
      message: i18n.t('cardError_senseInterrupted'),
    };
  }
  if (NfcErrorUtils.isTimeout(error)) {
    return {
      type: Type.ShowMessageAlert,
      titleKey: 'nfc_title_noCard',
      message: i18n.t('nfc_des_connecting'),
    };
  }
  reportUnhandledSessionErrorToSentry(error);
  const message = error instanceof Error ? `${error.name}: ${error.message}` : String(error);
  return { type: Type.ShowMessageAlert, titleKey: 'nfc_title_failed', message };
}

/** Asks the user to hold a card to the phone for a screen's actions, and shows the progress. */
export function NfcCardScannerContainer({
  executeRef,
  onError,
  toMessage,
  onErrorAlertConfirmed,
  errorButtonTestId,
  recoverWalletOptionVisibleOnErrorModal = false,
  progressText,
  warning,
  onPreparationCanceled,
}: Props) {
  const showPairDeviceErrorModal = useRef((_cardId?: string, _copiedCardId?: string) => {});
  const { show, alerts } = useConnectionAlerts('nfc', onErrorAlertConfirmed, errorButtonTestId);
  /** Blocks the screen until the alert is shown. */
  const [isAboutToTell, setIsAboutToTell] = useState(false);

  const present = (error: unknown, transportError: unknown, options: CardCommandOptions): RetryAnswer => {
    const showLater = (action: CardConnectionErrorAction, answer?: (isWantedAgain: boolean) => void) => {
      setIsAboutToTell(true);
      runAfterNfcModalDismissed(() => {
        setIsAboutToTell(false);
        if (action.type === Type.ShowPairDeviceErrorModal) {
          return showPairDeviceErrorModal.current(action.connectingCardId, action.copiedCardId);
        }
        latest.current.show({ error, action, options, answer });
      });
    };
    if (error instanceof NfcSessionQueueFullError) {
      reportUnhandledSessionErrorToSentry(error);
      showLater(CardConnectionErrorMapper.toNfcAction(error));
      return undefined;
    }
    if (onError?.(error, transportError)) return undefined;
    const action = toMessageAction(toMessage?.(error)) ?? CardConnectionErrorMapper.toNfcAction(error);
    // No session was started, so there is no sheet to wait for.
    if (action.type === Type.ShowNfcPoweredOffAlert || action.type === Type.ShowNfcMissingAlert) {
      show({ error, action, options });
      return undefined;
    }
    const told = action.type === Type.Unhandled ? toGeneralAction(error, transportError) : action;
    // If the card itself refused, it would refuse again.
    if ((transportError || NfcErrorUtils.isTimeout(error)) && told.type === Type.ShowMessageAlert) {
      return new Promise(resolve => showLater(told, resolve));
    }
    showLater(told);
    return undefined;
  };

  const latest = useLatestRef({ present, show });
  const { session, cancel } = useCardSessions(
    executeRef,
    () => new NfcSessions((...failure) => latest.current.present(...failure)),
  );
  const { phase } = session;
  const systemText = warning || progressText;
  // Said again once the card is found, when the session has a text of its own.
  useEffect(() => {
    const manager = NfcManager.getInstance();
    const isOpen = phase === 'connecting' || phase === 'working';
    if (systemText && isOpen && manager.hasSystemSheet)
      manager.setAlertMessageIos(systemText).catch(() => {});
  }, [systemText, phase]);
  useRootLoadingDisplayingEffect(isAboutToTell);
  // Android turns its NFC reader off with the screen.
  useKeepAwake(5 * MINUTE, phase !== 'idle');

  return (
    <>
      <NfcSheet
        session={session}
        progressText={progressText}
        warning={warning}
        isPreparing={!!onPreparationCanceled}
        hasSystemSheet={NfcManager.getInstance().hasSystemSheet}
        onCancel={onPreparationCanceled ?? cancel}
      />
      {alerts}
      <PairDeviceErrorModalContainer
        showModalRef={showPairDeviceErrorModal}
        executeRef={executeRef}
        recoverWalletOptionVisible={recoverWalletOptionVisibleOnErrorModal}
      />
    </>
  );
}
