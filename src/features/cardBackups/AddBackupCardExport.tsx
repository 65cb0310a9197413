/*
 * Reads the backup data for the card chosen on the previous screen from the primary card, then
 * opens the import screen with that data and the same card id. The work happens in start, which
 * goes through the shared executeRef of the NFC container.
 */
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { getRoCardService } from 'card/registry';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { SetupRoSetCardView } from '@/features/roSetup/primaryCard/SetupRoSetCardView';
import { useCardIdV2 } from '@/state/currentCard';
import { RouteName } from '@/utils/routeName.table';
import { Sealed } from '@/utils/sealed';

/** The second tap: reads the backup data from the primary card. */
export function AddBackupCardExport() {
  const { backupCardId } = useRouteParams('ADD_BACKUP_CARD_EXPORT');
  const navigation = useRootNavigation();
  const primaryCardId = useCardIdV2();
  const executeRef = useExecuteNfcCardCommandsRef();

  const start = async () => {
    // The service takes a list of card ids and answers with a list. One id goes in, so the first
    // entry is the one for this backup card.
    const [backupData] = await executeRef.current(() => getRoCardService().exportBackupData([backupCardId]), {
      nfcCardId: primaryCardId,
    });
    // Stops before the navigation, so the import screen isn't opened without data to write.
    if (!backupData) throw new Error('AddBackupCardExport >>> the card gave no backup');
    navigation.navigate(RouteName.ADD_BACKUP_CARD_IMPORT, {
      backupCardId,
      backupData: new Sealed(backupData),
    });
  };

  return (
    <>
      <SetupRoSetCardView
        headerI18nKey="addBackupCard_title"
        goBackButtonVisbile
        onPressBack={useGoBack()}
        infoTitleI18nKey="cardSetting_title_primaryCard"
        infoDescI18nKey="addBackupCard_des_primaryCard"
        cardId={primaryCardId}
        onPressStart={() => {
          // Logs just the error's name, not its message or the error object.
          start().catch(error => console.log('AddBackupCardExport >>> error: ', (error as Error).name));
        }}
      />
      <NfcCardScannerContainer executeRef={executeRef} />
    </>
  );
}
