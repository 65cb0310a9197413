/*
 * Completes the backup by running backupCardFlow on the card whose id came through the route, with
 * the data read from the primary card. When the flow resolves, the user goes back to the card
 * settings and sees a toast. If it fails, the screen stays open and the same data can be written
 * with another press.
 */
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { useRef } from 'react';
import { useCurrentCard } from '@/database/cards/cardHooks';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { backupCardFlow } from '@/features/roSetup/cardWork/backupCardFlow';
import { SetupRoSetCardView } from '@/features/roSetup/primaryCard/SetupRoSetCardView';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';
import { RouteName } from '@/utils/routeName.table';

/** The last tap: writes the backup data to the new card. */
export function AddBackupCardImport() {
  const { backupCardId, backupData } = useRouteParams('ADD_BACKUP_CARD_IMPORT');
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const showToast = useShowToast();
  const { cardId = '', accountDigest20 = '' } = useCurrentCard() ?? {};
  // Held in a ref so that each press passes the same object to backupCardFlow. What one attempt
  // records there is still known when the user retries.
  const isSentRef = useRef(false);
  const executeRef = useExecuteNfcCardCommandsRef();

  const start = async () => {
    await executeRef.current(
      () =>
        backupCardFlow({
          backupData: backupData.open(),
          primaryCard: { cardId, accountDigest20 },
          isSentRef,
        }),
      { skipVerify: true, nfcCardId: backupCardId },
    );
    // Reached only after the whole flow has resolved, so an interrupted tap shows no success
    // message.
    navigation.popTo(RouteName.CARD_SETTINGS);
    showToast(t('cmm_backup_success'));
  };

  return (
    <>
      <SetupRoSetCardView
        headerI18nKey="addBackupCard_title"
        goBackButtonVisbile
        onPressBack={useGoBack()}
        infoTitleI18nKey="cardSetting_title_backupCard"
        infoDescI18nKey="cardSetting_des_backupCard"
        cardId={backupCardId}
        onPressStart={() => {
          start().catch(error => console.log('AddBackupCardImport >>> error: ', (error as Error).name));
        }}
      />
      <NfcCardScannerContainer executeRef={executeRef} />
    </>
  );
}
