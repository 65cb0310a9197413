/*
 * Runs one card check in an NFC session and, if it passes, returns to the update page with
 * `backupCardConfirmed` set. The ref links the page to the scanner container, which is rendered
 * below the view and receives the same ref. The return comes after the awaited check, so a
 * rejected check leaves the user here and the flag unset.
 */
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { SetupRoSetCardView } from '@/features/roSetup/primaryCard/SetupRoSetCardView';
import { RouteName } from '@/utils/routeName.table';
import { checkBackupCard } from './checkBackupCard';

/** Checks a tapped backup card and returns the result to the update page. */
export function FirmwareUpdateCheckBackupCard() {
  const { cardId } = useRouteParams('FIRMWARE_UPDATE_CHECK_BACKUP_CARD');
  const navigation = useRootNavigation();
  const executeRef = useExecuteNfcCardCommandsRef();

  const start = async () => {
    await executeRef.current(() => checkBackupCard(cardId), { skipVerify: true });
    // `merge` keeps the other parameters of that page.
    navigation.popTo(RouteName.FIRMWARE_UPDATE, { backupCardConfirmed: true } as never, { merge: true });
  };

  return (
    <>
      <SetupRoSetCardView
        headerI18nKey="firmwareUpdate_checkBackupCard_title"
        goBackButtonVisbile
        onPressBack={useGoBack()}
        infoTitleI18nKey="firmwareUpdate_checkBackupCard_des_senseBackupCard1"
        infoDescI18nKey="firmwareUpdate_checkBackupCard_des_senseBackupCard2"
        onPressStart={() => {
          // `onPressStart` doesn't wait for the promise, so a rejection has to be caught here or
          // it would stay unhandled.
          start().catch(error =>
            console.log('FirmwareUpdateCheckBackupCard >>> error: ', (error as Error).name),
          );
        }}
      />
      <NfcCardScannerContainer executeRef={executeRef} />
    </>
  );
}
