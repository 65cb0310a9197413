import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { useRef } from 'react';
import { useRootNavigation } from '@/features/navigation/hooks';
import {
  PrimaryBackupCardType,
  requiredSetupRoActivatedCardInfo,
  type SetupRoInfo,
  useScannedBackupData,
} from '@/state/setup';
import { getStore } from '@/state/store';
import { RouteName } from '@/utils/routeName.table';
import { backupCardFlow } from '../cardWork/backupCardFlow';
import { deriveDefaultExtendedKeyMap } from '../cardWork/deriveDefaultExtendedKeyMap';
import { SetupRoSetCardView } from '../primaryCard/SetupRoSetCardView';
import { useCompleteSetup } from './useCompleteSetup';

type BackupSlot = Exclude<PrimaryBackupCardType, 'Primary'>;

export const SetupRoSetBackupCard1 = () => <SetupRoSetBackupCard cardType={PrimaryBackupCardType.Backup1} />;
export const SetupRoSetBackupCard2 = () => <SetupRoSetBackupCard cardType={PrimaryBackupCardType.Backup2} />;

export const BackupInputMapper = {
  /** The first page is for the first package, whatever place its card was given. */
  from(cardType: BackupSlot, { backupCardIds, exportedBackupData }: SetupRoInfo['scannedBackupData']) {
    const index = cardType === PrimaryBackupCardType.Backup1 ? 0 : 1;
    const backupCardId = backupCardIds[index];
    const backupData = exportedBackupData[index];
    if (!backupCardId || !backupData) throw new Error('SetupRoSetBackupCard scannedBackupData not found.');
    return { backupCardId, backupData, hasNext: index + 1 < exportedBackupData.length };
  },
};

/** A backup card gets the wallet of its set. With the last one, the set-up ends. */
function SetupRoSetBackupCard({ cardType }: { cardType: BackupSlot }) {
  const navigation = useRootNavigation();
  const scannedBackupData = useScannedBackupData();
  const isSentRef = useRef(false);
  const executeRef = useExecuteNfcCardCommandsRef();
  const { complete, alerts } = useCompleteSetup();
  const isFirst = cardType === PrimaryBackupCardType.Backup1;

  const backUp = async () => {
    const { backupCardId, backupData, hasNext } = BackupInputMapper.from(cardType, scannedBackupData);
    const primaryCard = requiredSetupRoActivatedCardInfo(getStore().getState());
    const keys = await executeRef.current(
      async () => {
        await backupCardFlow({ backupData, primaryCard, isSentRef });
        return hasNext ? undefined : deriveDefaultExtendedKeyMap();
      },
      { skipVerify: true, nfcCardId: backupCardId },
    );
    if (keys) await complete(keys);
    else navigation.navigate(RouteName.SETUP_RO_SET_BACKUP_CARD2);
  };

  return (
    <>
      <SetupRoSetCardView
        headerI18nKey="cardSetting_title"
        infoTitleI18nKey="cardSetting_title_backupCard"
        infoDescI18nKey={isFirst ? 'cardSetting_des_backupCard_first' : 'cardSetting_des_backupCard_second'}
        cardId={scannedBackupData.backupCardIds[isFirst ? 0 : 1]}
        onPressStart={() => {
          backUp().catch(error => console.log('SetupRoSetBackupCard >>> error: ', (error as Error).name));
        }}
      />
      <NfcCardScannerContainer executeRef={executeRef} />
      {alerts}
    </>
  );
}
