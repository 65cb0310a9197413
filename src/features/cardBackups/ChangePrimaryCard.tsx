/*
 * Runs the change of primary card in one NFC session, with the password from the previous screen.
 * On success it goes back to the start screen, which then shows the confirmation. On failure the
 * error type decides where the user goes: password problems lead back to the password screen, and
 * a card that is already onboarded is handled by its own alert.
 */
import { CardIsLockedError, WrongPasswordErorr } from 'card/errors/cardErrors';
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { useRef } from 'react';
import {
  AlreadyOnboardedAlert,
  tellAlreadyOnboarded,
  useShowAlreadyOnboardedAlertRef,
} from '@/features/cardSetup/onboarding/AlreadyOnboardedAlert';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import type { LastTry } from '@/features/roSetup/cardWork/pairWithCard';
import { SetupRoSetCardView } from '@/features/roSetup/primaryCard/SetupRoSetCardView';
import { deviceFacts } from '@/platform/device';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';
import { ObjectUtils } from '@/utils/objects';
import { RouteName } from '@/utils/routeName.table';
import { type ChangeInput, changePrimaryCardAsync } from './changePrimaryCard';

/**
 * Collects everything but lastTryRef, which belongs to the component. The current card is read
 * from the store at the moment of the press, not from the last render.
 */
function toChangeInput(password: string): Omit<ChangeInput, 'lastTryRef'> {
  const originalPrimaryCardId = ObjectUtils.checkNotNil(
    selectCurrentCardId(getStore().getState()),
    'ChangePrimaryCard primaryCardId not found.',
  );
  return { deviceName: deviceFacts.deviceName, password, originalPrimaryCardId };
}

/** Asks the user to tap the backup card that becomes the primary card. */
export function ChangePrimaryCard() {
  const { password } = useRouteParams('CHANGE_PRIMARY_CARD');
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const showToast = useShowToast();
  const showAlreadyOnboarded = useShowAlreadyOnboardedAlertRef();
  // Outlives a single press, so a second attempt on this screen gets the record that pairWithCard
  // left in the first one.
  const lastTryRef = useRef<LastTry>(undefined);
  const executeRef = useExecuteNfcCardCommandsRef();

  const start = async () => {
    // Must come before the tap: a successful change makes the tapped card the current one, and the
    // id of the card to be replaced could no longer be read from the store.
    const input = toChangeInput(password.open());
    await executeRef.current(() => changePrimaryCardAsync({ ...input, lastTryRef }), { skipVerify: true });
    // The start screen is already in the stack. The isChanged parameter switches it from the
    // explanation to the confirmation.
    navigation.popTo(RouteName.CHANGE_PRIMARY_CARD_START, { isChanged: true });
    showToast(t('cmm_change_success'));
  };

  return (
    <>
      <SetupRoSetCardView
        headerI18nKey="changePrimaryCard_title"
        goBackButtonVisbile
        onPressBack={useGoBack()}
        infoTitleI18nKey="tapCard_title"
        infoDescI18nKey="changePrimaryCard_des_tapBackupCard"
        btnTextI18nKey="btn_startScan"
        onPressStart={() => {
          start().catch(error => console.log('ChangePrimaryCard >>> error: ', (error as Error).name));
        }}
      />
      <NfcCardScannerContainer
        executeRef={executeRef}
        onError={error => tellAlreadyOnboarded(showAlreadyOnboarded, error)}
        onErrorAlertConfirmed={error => {
          // The password is fixed by this route's parameters, so another one can only be entered
          // on the earlier screen. For example, a first wrong entry that leaves 4 attempts sends
          // remainingTimes 4 there.
          if (error instanceof WrongPasswordErorr)
            navigation.popTo(RouteName.CHANGE_PRIMARY_CARD_IMPORT_PASSWORD, {
              remainingTimes: error.remainingTimes,
            });
          // The password that has locked this card would use up an attempt of the next one.
          else if (error instanceof CardIsLockedError)
            navigation.popTo(RouteName.CHANGE_PRIMARY_CARD_IMPORT_PASSWORD, { remainingTimes: 0 });
        }}
      />
      <AlreadyOnboardedAlert navigation={navigation} showAlertRef={showAlreadyOnboarded} />
    </>
  );
}
