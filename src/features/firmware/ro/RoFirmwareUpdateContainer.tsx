import type { FirmwareUpdateRouteParams } from 'card/firmware/firmwareUpdateRouteParams';
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { RoCardPicture } from 'card/nfc/RoCardPicture';
import { useState } from 'react';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SettingGroup } from '@/ui/settingRows/SettingGroup';
import { space } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';
import { FirmwareUpdateView } from '../FirmwareUpdateView';
import { FirmwareUpdateErrorAction as Action, FirmwareUpdateErrorMapper } from '../firmwareUpdateRules';
import { useFirmwareUpdateFlow } from '../useFirmwareUpdateFlow';
import { BackupCardConfirmEntryView } from './BackupCardConfirmEntryView';
import { FirmwareInputCardIdView } from './FirmwareInputCardIdView';
import { useReportUpdate } from './useReportUpdate';

const messages: Partial<Record<Action, TextKey>> = {
  [Action.ShowUpdateFailedAlert]: 'firmwareUpdate_alert_updateFailed',
  [Action.ShowCheckCardIdAlert]: 'firmwareUpdate_alert_checkCardId',
};

/** New firmware for a card that lies on the phone meanwhile. */
export function RoFirmwareUpdateContainer(params: FirmwareUpdateRouteParams) {
  const { cardId, cardType, checkBackupCard, backupCardConfirmed = false, goBackOnUpdated } = params;
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const goBack = useGoBack();
  const executeRef = useExecuteNfcCardCommandsRef();
  const [asksForCardId, setAsksForCardId] = useState(false);
  const flow = useFirmwareUpdateFlow(params);
  const reportUpdate = useReportUpdate(params);

  const update = async (inputCardId?: string) => {
    try {
      await flow.update(executeRef.current, inputCardId);
    } catch {
      // The tap has told what went wrong, and the offer is still there.
      return;
    }
    setAsksForCardId(false);
    reportUpdate();
    if (goBackOnUpdated) goBack();
  };

  const takeError = (error: unknown) => {
    flow.reportConnectionError(error);
    const asks = FirmwareUpdateErrorMapper.toAction(error) === Action.AskUserToInputCardId;
    if (asks) setAsksForCardId(true);
    return asks;
  };

  const toMessage = (error: unknown) => {
    const key = messages[FirmwareUpdateErrorMapper.toAction(error)];
    return key && t(key);
  };

  const state = flow.stateOf(false);
  return (
    <>
      {asksForCardId && state === 'Available' ? (
        <FirmwareInputCardIdView onPressUpdate={update} onPressBack={() => setAsksForCardId(false)} />
      ) : (
        <FirmwareUpdateView
          flow={flow}
          picture={<RoCardPicture width={208} />}
          cardType={cardType}
          state={state}
          offerKey="firmwareUpdate_available_des_ro"
          progressKey="firmwareUpdate_progress_des_ro"
          onPressUpdate={() => void update()}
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
      )}
      <NfcCardScannerContainer
        executeRef={executeRef}
        onError={takeError}
        toMessage={toMessage}
        progressText={
          state === 'InProgress' ? t('firmwareUpdate_progress_sheet', { percent: flow.progress }) : undefined
        }
      />
    </>
  );
}
