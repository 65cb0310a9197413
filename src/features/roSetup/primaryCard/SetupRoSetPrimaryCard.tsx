/*
 * Runs the card session for the first card of a set and decides how the setup goes on. The flow
 * from the route selects between two paths: recover pairs with the wallet on the card, and create
 * makes a new one. Both derive the keys inside the session and finish the setup with them, except
 * that create with backup cards stores the exported backup data and opens the backup page instead.
 * Errors are logged on the press, and password errors lead back to the password page once their
 * alert is confirmed.
 */
import { CardIsLockedError, WrongPasswordErorr } from 'card/errors/cardErrors';
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { useRef } from 'react';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { deviceFacts } from '@/platform/device';
import {
  OnboardMethod,
  selectOnboardMethod,
  selectRepairInfo,
  setupActions,
  useActivatedBackupCardIds,
  useActivatedPrimaryCardId,
} from '@/state/setup';
import { getStore } from '@/state/store';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import { RouteName } from '@/utils/routeName.table';
import { useCompleteSetup } from '../backup/useCompleteSetup';
import { deriveDefaultExtendedKeyMap } from '../cardWork/deriveDefaultExtendedKeyMap';
import type { LastTry } from '../cardWork/pairWithCard';
import { primaryCardCreateWalletFlow, WalletCreationStep } from '../cardWork/primaryCardCreateWalletFlow';
import { primaryCardRecoverWalletFlow } from '../cardWork/primaryCardRecoverWalletFlow';
import { SetupRoSetCardView } from './SetupRoSetCardView';
import { SetPrimaryFlow } from './setPrimaryFlow';

/** Creates the wallet on the first card of a set, or pairs this phone with its existing wallet. */
export function SetupRoSetPrimaryCard() {
  const navigation = useRootNavigation();
  // seedsHex is present when the seeds were derived from a phrase. It is absent for a seed made by
  // the card and for a recovery.
  const { flow, password, seedsHex } = useRouteParams('SETUP_RO_SET_PRIMARY_CARD');
  const isRecovery = flow === SetPrimaryFlow.RecoverWithPassword;
  const primaryCardId = useActivatedPrimaryCardId();
  const backupCardIds = useActivatedBackupCardIds();
  // This and the next value are refs so that they outlive a failed session. When the user presses
  // start again, the flows receive the same objects with whatever the last attempt left in them.
  const lastTryRef = useRef<LastTry>(undefined);
  const walletCreationStepRef = useRef(WalletCreationStep.NotStarted);
  const executeRef = useExecuteNfcCardCommandsRef();
  const { complete, alerts } = useCompleteSetup();
  // The backup data that create puts into the store are dropped when this page unmounts.
  useUnmountEffect(() => getStore().dispatch(setupActions.userSetupRoBackupCleared()));

  const access = { deviceName: deviceFacts.deviceName, password: password.open() };

  /** If the card is already known here and has only lost its pairing, its wallet's data are kept. */
  const recover = async () => {
    // Read from the store at the time of the press, not during rendering. Outside a repair,
    // repaired is undefined, so the session is given no card ID and complete gets false.
    const { getState } = getStore();
    const repaired =
      selectOnboardMethod(getState()) === OnboardMethod.RepairCard ? selectRepairInfo(getState()) : undefined;
    const keys = await executeRef.current(
      async () => {
        await primaryCardRecoverWalletFlow({ ...access, lastTryRef });
        return deriveDefaultExtendedKeyMap();
      },
      { skipVerify: true, nfcCardId: repaired?.cardId },
    );
    // Awaited, so that a failure while completing also reaches the catch of the start button.
    await complete(keys, !!repaired);
  };

  const create = async () => {
    const { exportedBackupData, keys } = await executeRef.current(
      async () => {
        const creation = await primaryCardCreateWalletFlow({
          ...access,
          seedsHex: seedsHex?.open(),
          backupCardIds,
          walletCreationStepRef,
        });
        // If there are backup cards, the last of them provides the keys.
        return { ...creation, keys: backupCardIds.length ? undefined : await deriveDefaultExtendedKeyMap() };
      },
      { skipVerify: true, nfcCardId: primaryCardId },
    );
    // Keys exist here exactly when backupCardIds is empty: with no backup cards the setup ends
    // now, and with one or two the code goes on to the backup page.
    if (keys) return complete(keys);
    // Stored before the navigation, so that the data are in place when the backup page opens.
    getStore().dispatch(setupActions.userSetupRoBackupScanned({ backupCardIds, exportedBackupData }));
    navigation.navigate(RouteName.SETUP_RO_SET_BACKUP_CARD1);
  };

  return (
    <>
      <SetupRoSetCardView
        headerI18nKey="cardSetting_title"
        goBackButtonVisbile
        onPressBack={useGoBack()}
        infoTitleI18nKey={isRecovery ? 'cardSetting_title_recoverCard' : 'cardSetting_title_primaryCard'}
        infoDescI18nKey={isRecovery ? 'cardSetting_des_recoverCard' : 'cardSetting_des_primaryCard'}
        cardId={isRecovery ? undefined : primaryCardId}
        onPressStart={() => {
          // The catch covers the card session and the steps after it, and prevents an unhandled
          // rejection. It logs the name of the error and not its message.
          (isRecovery ? recover() : create()).catch(error =>
            console.log('SetupRoSetPrimaryCard >>> error: ', (error as Error).name),
          );
        }}
      />
      <NfcCardScannerContainer
        executeRef={executeRef}
        onErrorAlertConfirmed={error => {
          // The new count makes useEditingPasswordEffects clear the field. If the entry was made
          // with no count and 4 comes back, the two differ, so the field is empty and the message
          // tells of 4 attempts. With 0 the field is cleared too, but no message appears.
          if (error instanceof WrongPasswordErorr)
            navigation.popTo(RouteName.SETUP_RO_RECOVERY_IMPORT_PASSWORD, {
              remainingTimes: error.remainingTimes,
            });
          // The password that has locked this card would use up an attempt of the next one.
          else if (isRecovery && error instanceof CardIsLockedError)
            navigation.popTo(RouteName.SETUP_RO_RECOVERY_IMPORT_PASSWORD, { remainingTimes: 0 });
        }}
      />
      {alerts}
    </>
  );
}
