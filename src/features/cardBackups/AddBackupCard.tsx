/*
 * Takes the id of a newly tapped card and hands it to the export screen. A press on the option
 * runs checkNewBackupCard in an NFC session, and the id it resolves with goes into backupCardId.
 * That one state value both enables the Next button and marks the option as activated, so the user
 * can't go on before a check has succeeded.
 */
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { useState } from 'react';
import {
  AlreadyOnboardedAlert,
  tellAlreadyOnboarded,
  useShowAlreadyOnboardedAlertRef,
} from '@/features/cardSetup/onboarding/AlreadyOnboardedAlert';
import { TitleSection } from '@/features/cardSetup/TitleSection';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { type CardOption, OptionList } from '@/features/roSetup/activation/OptionList';
import { useCardIdV2 } from '@/state/currentCard';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { RouteName } from '@/utils/routeName.table';
import { checkNewBackupCard } from './checkNewBackupCard';

/**
 * Kept outside the component, so the array is the same one on each render. Its cardType is the key
 * under which activatedCards below holds the scanned id.
 */
const options: CardOption[] = [
  {
    cardType: 'Backup1',
    titleKey: 'addBackupCard_con_title_backupCard',
    descKey: 'addBackupCard_con_des_backupCard',
  },
];

/** The first of three taps: checks the new card. */
export function AddBackupCard() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const goBack = useGoBack();
  const primaryCardId = useCardIdV2() ?? '';
  const showAlreadyOnboarded = useShowAlreadyOnboardedAlertRef();
  const executeRef = useExecuteNfcCardCommandsRef();
  const [backupCardId, setBackupCardId] = useState<string>();
  // The setter runs only when the check resolves. A rejection changes no state, and because it is
  // handled here, the void call in onPress leaves no unhandled promise behind.
  const check = () =>
    executeRef
      .current(() => checkNewBackupCard(primaryCardId), { skipVerify: true })
      .then(
        setBackupCardId,
        // The NFC sheet has already shown the error.
        () => {},
      );
  return (
    <>
      <SetupPage
        goBack={goBack}
        buttonTextKey="btn_next"
        isButtonDisabled={!backupCardId}
        onButtonClicked={() =>
          backupCardId && navigation.navigate(RouteName.ADD_BACKUP_CARD_EXPORT, { backupCardId })
        }
      >
        <TitleSection title={t('addBackupCard_title_tapCard')} desc={t('addBackupCard_des_tapCard')} />
        <OptionList
          activatedCards={backupCardId ? { Backup1: backupCardId } : {}}
          cardOptions={options}
          onPress={() => void check()}
        />
      </SetupPage>
      <NfcCardScannerContainer
        executeRef={executeRef}
        onError={error => tellAlreadyOnboarded(showAlreadyOnboarded, error)}
      />
      <AlreadyOnboardedAlert navigation={navigation} showAlertRef={showAlreadyOnboarded} />
    </>
  );
}
