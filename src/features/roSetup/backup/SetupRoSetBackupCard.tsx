/*
 * Takes the user through writing the backup cards, with one page per card. Each page picks its
 * card ID and backup package from the scanned data by position, and has the card written in an NFC
 * session. While another package is left, the second page follows; otherwise the default extended
 * keys are derived and handed to useCompleteSetup. "Maybe later" reaches the same end without the
 * backup, by tapping the primary card.
 */
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { useRef } from 'react';
import { useRootNavigation } from '@/features/navigation/hooks';
import { PrimaryBackupCardType, type SetupRoInfo, useScannedBackupData, useSetupRoInfo } from '@/state/setup';
import { useAsk } from '@/ui/alert/useAsk';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RouteName } from '@/utils/routeName.table';
import { backupCardFlow } from '../cardWork/backupCardFlow';
import { deriveDefaultExtendedKeyMap } from '../cardWork/deriveDefaultExtendedKeyMap';
import { SetupRoSetCardView } from '../primaryCard/SetupRoSetCardView';
import { useCompleteSetup } from './useCompleteSetup';

type BackupSlot = Exclude<PrimaryBackupCardType, 'Primary'>;

export const SetupRoSetBackupCard1 = () => <SetupRoSetBackupCard cardType={PrimaryBackupCardType.Backup1} />;
export const SetupRoSetBackupCard2 = () => <SetupRoSetBackupCard cardType={PrimaryBackupCardType.Backup2} />;

export const BackupInputMapper = {
  /** The order of the pages is that of the backup packages, not of the slots. */
  from(cardType: BackupSlot, { backupCardIds, exportedBackupData }: SetupRoInfo['scannedBackupData']) {
    // With two packages, the first page gets hasNext = 1 < 2, which is true, and the second 2 < 2,
    // which is false. With a single package, the first page is already the last.
    const index = cardType === PrimaryBackupCardType.Backup1 ? 0 : 1;
    const backupCardId = backupCardIds[index];
    const backupData = exportedBackupData[index];
    if (!backupCardId || !backupData) throw new Error('SetupRoSetBackupCard scannedBackupData not found.');
    return { backupCardId, backupData, hasNext: index + 1 < exportedBackupData.length };
  },
};

/** Copies the wallet to a backup card. The last one completes the setup. */
function SetupRoSetBackupCard({ cardType }: { cardType: BackupSlot }) {
  const navigation = useRootNavigation();
  const scannedBackupData = useScannedBackupData();
  // Shared by all attempts on this page, so what one run of backupCardFlow notes in it is still
  // there if the user has to tap again.
  const isSentRef = useRef(false);
  const executeRef = useExecuteNfcCardCommandsRef();
  const { complete, alerts } = useCompleteSetup();
  const primaryCard = useSetupRoInfo().activatedCardInfo;
  const { ask, question } = useAsk();
  const { t } = useTranslation();
  const isFirst = cardType === PrimaryBackupCardType.Backup1;

  const backUp = async () => {
    const { backupCardId, backupData, hasNext } = BackupInputMapper.from(cardType, scannedBackupData);
    if (!primaryCard) throw new Error('SetupRoSetBackupCard activatedCardInfo not found.');
    const keys = await executeRef.current(
      async () => {
        // The keys are derived in the same session, right after the backup, so the last card
        // needn't be tapped a second time.
        await backupCardFlow({ backupData, primaryCard, isSentRef });
        return hasNext ? undefined : deriveDefaultExtendedKeyMap();
      },
      { skipVerify: true, nfcCardId: backupCardId },
    );
    // No keys means that another backup package is waiting.
    if (keys) await complete(keys);
    else navigation.navigate(RouteName.SETUP_RO_SET_BACKUP_CARD2);
  };

  /** Continues without this backup card, if it is lost or broken. The primary card has the wallet. */
  const goOnWithout = async () => {
    const message = t('cardSetting_des_withoutBackup', { cardId: primaryCard?.cardId });
    const yes = t('cardSetting_btn_withoutBackup');
    if (!(await ask({ title: t('cardSetting_title_withoutBackup'), message, yes }))) return;
    // The backup card may be out of reach, so this tap asks for the primary card and derives the
    // keys from it.
    const tap = { skipVerify: true, nfcCardId: primaryCard?.cardId };
    await complete(await executeRef.current(deriveDefaultExtendedKeyMap, tap));
  };

  // Both buttons end here. The errors thrown for missing data also arrive as rejections, since the
  // functions are async, and are logged instead of staying unhandled.
  const run = (tap: Promise<void>) => {
    tap.catch(error => console.log('SetupRoSetBackupCard >>> error: ', (error as Error).name));
  };

  return (
    <>
      <SetupRoSetCardView
        headerI18nKey="cardSetting_title"
        headerRightButton={<TextButton textKey="btn_maybeLater" onClicked={() => run(goOnWithout())} />}
        infoTitleI18nKey="cardSetting_title_backupCard"
        infoDescI18nKey={isFirst ? 'cardSetting_des_backupCard_first' : 'cardSetting_des_backupCard_second'}
        cardId={scannedBackupData.backupCardIds[isFirst ? 0 : 1]}
        onPressStart={() => run(backUp())}
      />
      {question}
      <NfcCardScannerContainer executeRef={executeRef} />
      {alerts}
    </>
  );
}
