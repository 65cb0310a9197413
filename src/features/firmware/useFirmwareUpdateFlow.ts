/*
 * Holds the state of a firmware update and derives from it what a page should offer. `update`
 * checks the network, passes the known versions to a new runner and stores the versions it
 * returns, while the runner's callbacks drive the loading view and the progress. `stateOf` then
 * combines those versions with the forced and test modes. The versions and the done flag change
 * only after a successful run, so a failed one leaves the page able to offer the update again.
 */
import type { ExecuteCardCommands } from 'card/connection/cardSessions';
import type { FirmwareUpdateRouteParams } from 'card/firmware/firmwareUpdateRouteParams';
import { getCardServiceByCardType } from 'card/registry';
import { mustKeepSeVersion } from 'card/services/cardModels';
import { CardService, type FirmwareUpdateResult } from 'card/services/cardService';
import { useState } from 'react';
import { useRequireNetwork } from '@/features/roSetup/activation/useRequireNetwork';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { useFirmwareUpdateIgnoreBackupErrors } from '@/state/remoteConfig';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { messageOf } from '@/utils/texts';
import { FirmwareUpdateState, toFirmwareUpdateState } from './firmwareUpdateRules';
import { FirmwareUpdateRunner, type RunInput, type RunnerOptions } from './firmwareUpdateRunner';

/**
 * The two omitted options belong to a single attempt, so they are arguments of `updateFirmware`
 * instead of options of the hook.
 */
type UseCaseOptions = Omit<RunnerOptions, 'inputCardId' | 'acceptsLoss'>;

/** Runs updates and reports their progress. */
export function useUpdateFirmwareUseCase(options: UseCaseOptions) {
  const { setLoading } = useRootLoadingView();
  const [isUpdating, setIsUpdating] = useState(false);
  const [progress, setProgress] = useState(0);

  const updateFirmware = async (
    inputCardId: string | undefined,
    input: RunInput,
    acceptsLoss = false,
  ): Promise<FirmwareUpdateResult> => {
    const card = getCardServiceByCardType(options.cardType);
    // Writes fixed values, so the second call from `finally` changes nothing after a normal end.
    const end = () => {
      setIsUpdating(false);
      setProgress(0);
    };
    try {
      // Each attempt gets its own runner, because the typed card ID and the accepted loss can
      // differ between attempts. `await` is needed here: without it, `finally` would run before
      // the update had finished.
      return await new FirmwareUpdateRunner({ ...options, inputCardId, acceptsLoss }, card).run(input, {
        onReadCardInfoStarted: () => setLoading(true),
        onReadCardInfoEnded: () => setLoading(false),
        onUpdateStarted: () => {
          setProgress(0);
          setIsUpdating(true);
        },
        onUpdateEnded: end,
        onProgressUpdated: setProgress,
      });
    } finally {
      // After a cancellation, `onUpdateEnded` may come much later.
      end();
    }
  };

  return { isUpdating, progress, updateFirmware };
}

/** The common logic for all card models: the current and the available version, and the update. */
export function useFirmwareUpdateFlow({
  cardType,
  cardId,
  bleDeviceId,
  checkCardRecognized,
  forceUpdateSE,
  currentSeVersion,
  currentMcuVersion,
}: FirmwareUpdateRouteParams) {
  const [testMode, setTestMode] = useState(false);
  // The route parameters are only the starting values. After an update, the result replaces them,
  // and later changes of the parameters have no effect.
  const [current, setCurrent] = useState({ seVersion: currentSeVersion, mcuVersion: currentMcuVersion });
  const [isDone, setIsDone] = useState(false);
  const { requireNetwork, alertControllerRef: noNetworkAlertRef } = useRequireNetwork();
  const ignoreBackupErrors = useFirmwareUpdateIgnoreBackupErrors();
  const { isUpdating, progress, updateFirmware } = useUpdateFirmwareUseCase({
    testMode,
    cardId,
    cardType,
    checkCardRecognized,
    forceUpdateSE,
    ignoreBackupErrors,
  });

  /** Rejects without a network, before the card is needed. */
  const update = async (
    execute: ExecuteCardCommands,
    inputCardId?: string,
    acceptsLoss = false,
  ): Promise<void> => {
    // Throwing, rather than returning, keeps callers from treating the attempt as a finished
    // update.
    if (!(await requireNetwork())) throw new Error('useFirmwareUpdateFlow >>> no network');
    const input = {
      execute,
      bleDeviceId,
      currentSeVersion: current.seVersion,
      currentMcuVersion: current.mcuVersion,
    };
    const result = await updateFirmware(inputCardId, input, acceptsLoss);
    // Reached only if the run succeeded. From here on, `stateOf` compares the new versions and a
    // forced update counts as done.
    setCurrent(result);
    setIsDone(true);
  };

  const reportConnectionError = (error: unknown) => {
    SentryWrapper.reportError(error, {
      domain: SentryDomain.FirmwareUpdate,
      caller: 'FirmwareUpdate',
      tags: { info_cardId: cardId, info_cardType: cardType, info_checkCardRecognized: checkCardRecognized },
    });
    // Anything can be thrown in JavaScript, so a value that isn't an `Error` is logged by its
    // type, such as 'string'.
    const name = error instanceof Error ? error.name : typeof error;
    console.log(`FirmwareUpdate.onError error: ${name} msg: ${messageOf(error)}`);
  };

  /** `hasNewMcu` is true if there is new firmware for the card's microcontroller. */
  const stateOf = (hasNewMcu: boolean): FirmwareUpdateState => {
    // Comes before the forced update, so a card that must keep its version isn't offered one even
    // when `forceUpdateSE` is set. A running update is excepted, so that its progress remains
    // visible.
    if (mustKeepSeVersion(cardType, current.mcuVersion) && !isUpdating) {
      return FirmwareUpdateState.FullyUpdated;
    }
    // A forced update ignores the known versions: the card may have lost its firmware.
    if (forceUpdateSE && !isDone && !isUpdating) return FirmwareUpdateState.Available;
    // Also decides the state of a forced update once it is done: `isDone` skips the branch above,
    // and the stored version is compared with this one.
    const newSeVersion = CardService.getNewSeVersion(cardType);
    return toFirmwareUpdateState({
      testMode,
      isUpdating,
      currentSeVersion: current.seVersion,
      newSeVersion,
      hasNewMcu,
    });
  };

  return {
    testMode,
    toggleTestMode: () => setTestMode(!testMode),
    current,
    stateOf,
    progress,
    update,
    reportConnectionError,
    /** For the page's `FirmwareUpdateNoNetworkAlert`. */
    noNetworkAlertRef,
  };
}
