/*
 * Combines the offer, a tutorial and a card ID input on one screen, with the NFC scanner and the
 * alerts rendered beside them. Each way to start ends in `update`, which hands the scanner's
 * execute function to the shared flow. Errors from the scanner go through `takeError`, which may
 * open the ID input or the alert about losing the wallet, and the answer to either starts `update`
 * again. A success reports the new state to the requesting pages and may leave the screen.
 */
import type { FirmwareUpdateRouteParams } from 'card/firmware/firmwareUpdateRouteParams';
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { RoCardPicture } from 'card/nfc/RoCardPicture';
import { useEffect, useRef, useState } from 'react';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { FirmwareUpdateNoNetworkAlert } from '@/features/roSetup/activation/useRequireNetwork';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SettingGroup } from '@/ui/settingRows/SettingGroup';
import { space } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';
import { EmptiesCardAlert } from '../EmptiesCardAlert';
import { FirmwareUpdateView } from '../FirmwareUpdateView';
import {
  FirmwareUpdateErrorAction as Action,
  FirmwareUpdateErrorMapper,
  UpdateEmptiesCardError,
} from '../firmwareUpdateRules';
import { useFirmwareUpdateFlow } from '../useFirmwareUpdateFlow';
import { BackupCardConfirmEntryView } from './BackupCardConfirmEntryView';
import { FirmwareInputCardIdView } from './FirmwareInputCardIdView';
import { FirmwareUpdateNfcTutorialView } from './FirmwareUpdateNfcTutorialView';
import { useReportUpdate } from './useReportUpdate';

/**
 * Actions missing here have no text of their own, and `toMessage` then returns undefined.
 */
const messages: Partial<Record<Action, TextKey>> = {
  [Action.ShowUpdateFailedAlert]: 'firmwareUpdate_alert_updateFailed',
  [Action.ShowCheckCardIdAlert]: 'firmwareUpdate_alert_checkCardId',
};

/** Updates a Ro card, which must stay on the phone meanwhile. */
export function RoFirmwareUpdateContainer(params: FirmwareUpdateRouteParams) {
  // `backupCardConfirmed` comes back as a route parameter from the backup check, so it is missing,
  // and thus false, until that check has passed.
  const { cardId, cardType, checkBackupCard, backupCardConfirmed = false, goBackOnUpdated } = params;
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const goBack = useGoBack();
  const executeRef = useExecuteNfcCardCommandsRef();
  const [page, setPage] = useState<'offer' | 'tutorial' | 'cardId'>('offer');
  // Set when the tutorial is confirmed, so later presses on the update button start at once while
  // this page stays mounted.
  const [knowsHow, setKnowsHow] = useState(false);
  const [emptying, setEmptying] = useState<UpdateEmptiesCardError>();
  /** True once the user has accepted the loss of the wallet: the card may be empty from then on. */
  const [isEmptied, setIsEmptied] = useState(false);
  // A ref, because `update` reads the ID in the same handler that stores it, before a new render.
  // It also fills the input again after a failed attempt.
  const typedCardId = useRef<string>(undefined);
  const [isLeaving, setIsLeaving] = useState(false);
  const flow = useFirmwareUpdateFlow(params);
  const reportUpdate = useReportUpdate(params);
  // In an effect, because leaving is still blocked until this render.
  useEffect(() => {
    if (isLeaving) goBack();
  }, [isLeaving, goBack]);

  // Once the loss is accepted, `isEmptied` makes later attempts accept it too, so a retry doesn't
  // depend on a new confirmation.
  const update = async (acceptsLoss = isEmptied) => {
    // Only the tutorial is left here. The ID input stays selected, so it is shown again if the
    // attempt fails and the update is still available.
    setPage(known => (known === 'tutorial' ? 'offer' : known));
    try {
      await flow.update(executeRef.current, typedCardId.current, acceptsLoss);
    } catch {
      // The error has already been shown, and the offer is still visible.
      return;
    }
    // Clears a selected ID input, which would otherwise appear again if another update became
    // available.
    setPage('offer');
    reportUpdate();
    if (goBackOnUpdated) setIsLeaving(true);
  };

  // Returns true for errors that this page answers with its own alert or input, and false for the
  // others. The error about emptying the card is a question to the user, so it isn't reported as a
  // connection error.
  const takeError = (error: unknown) => {
    if (error instanceof UpdateEmptiesCardError) {
      setEmptying(error);
      return true;
    }
    flow.reportConnectionError(error);
    const asks = FirmwareUpdateErrorMapper.toAction(error) === Action.AskUserToInputCardId;
    if (asks) setPage('cardId');
    return asks;
  };

  const toMessage = (error: unknown) => {
    const action = FirmwareUpdateErrorMapper.toAction(error);
    // After the user has accepted the loss, a general failure gets the text about an interrupted
    // update, because the wallet may already be gone.
    if (isEmptied && action === Action.ShowUpdateFailedAlert) return t('firmwareUpdate_empties_cutOff');
    const key = messages[action];
    return key && t(key);
  };

  // Passing false means that new microcontroller firmware never makes an update available on this
  // page.
  const state = flow.stateOf(false);
  // Functions rather than elements, so only the chosen page is built.
  const pages = {
    cardId: () => (
      <FirmwareInputCardIdView
        defaultCardId={typedCardId.current}
        onPressUpdate={inputCardId => {
          typedCardId.current = inputCardId;
          void update();
        }}
        onPressBack={() => setPage('offer')}
      />
    ),
    tutorial: () => (
      <FirmwareUpdateNfcTutorialView
        onPressStart={() => {
          setKnowsHow(true);
          void update();
        }}
        onPressBack={() => setPage('offer')}
      />
    ),
    offer: () => (
      <FirmwareUpdateView
        flow={flow}
        picture={<RoCardPicture width={208} />}
        cardType={cardType}
        state={state}
        offerKey="firmwareUpdate_available_des_ro"
        progressKey="firmwareUpdate_progress_des_ro"
        onPressUpdate={() => (knowsHow ? void update() : setPage('tutorial'))}
        onPressRestore={
          isEmptied ? () => navigation.replace(RouteName.SETUP_HARDWARE_SELECT_CARD_TYPE) : undefined
        }
      >
        {checkBackupCard && !!cardId && (
          <SettingGroup style={{ marginBottom: space.m }}>
            <BackupCardConfirmEntryView
              isConfirmed={backupCardConfirmed}
              onPress={() => navigation.navigate(RouteName.FIRMWARE_UPDATE_CHECK_BACKUP_CARD, { cardId })}
            />
          </SettingGroup>
        )}
      </FirmwareUpdateView>
    ),
  };
  // The selected page counts only while an update is available. With `page` at 'cardId' and the
  // state 'InProgress', the offer view is shown, since it displays the progress.
  return (
    <>
      {pages[state === 'Available' ? page : 'offer']()}
      <NfcCardScannerContainer
        executeRef={executeRef}
        onError={takeError}
        toMessage={toMessage}
        progressText={
          state === 'InProgress' ? t('firmwareUpdate_progress_sheet', { percent: flow.progress }) : undefined
        }
      />
      <FirmwareUpdateNoNetworkAlert alertControllerRef={flow.noNetworkAlertRef} />
      <EmptiesCardAlert
        reason={emptying}
        onCancel={() => setEmptying(undefined)}
        onConfirm={() => {
          setEmptying(undefined);
          setIsEmptied(true);
          // True is passed explicitly because this `update` still sees the `isEmptied` of the
          // current render, which is false on the first confirmation.
          void update(true);
        }}
      />
    </>
  );
}
