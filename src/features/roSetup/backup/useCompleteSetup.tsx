/*
 * Runs the storing step that ends a card setup and sorts its failures into the alerts that fit
 * them. The first attempt, started through complete, and the replacement chosen in an alert both
 * run through finish, which holds the loading view, navigates on success and turns errors into
 * state or alerts. A page has to render alerts as well as call complete, because failures appear
 * only there.
 */
import { SetupRoErrorI18nMapper } from 'card/errors/setupRoErrorMessages';
import { useState } from 'react';
import {
  AlreadyOnboardedAlert,
  tellAlreadyOnboarded,
  useShowAlreadyOnboardedAlertRef,
} from '@/features/cardSetup/onboarding/AlreadyOnboardedAlert';
import { useOtherWalletAlert } from '@/features/cardSetup/onboarding/OtherWalletAlert';
import { CardOfKnownSetError, OnboardCardService } from '@/features/cardSetup/onboarding/onboardCardService';
import { TakePlaceAlert } from '@/features/cardSetup/onboarding/TakePlaceAlert';
import { useResetAndNavigateToWallet, useRootNavigation } from '@/features/navigation/hooks';
import { currentCardActions } from '@/state/currentCard';
import { RepairResult, requiredSetupRoActivatedCardInfo } from '@/state/setup';
import { getStore } from '@/state/store';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { useShowCoinAddedToast } from '@/ui/toast/useShowCoinAddedToast';
import type { ExtendedKeyMap } from '../cardWork/deriveDefaultExtendedKeyMap';

/** The last step of every setup: stores the card with its default coins and opens the wallet. */
export function useCompleteSetup() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const goToWallet = useResetAndNavigateToWallet(navigation);
  const showAlreadyOnboarded = useShowAlreadyOnboardedAlertRef();
  const otherWallet = useOtherWalletAlert(goToWallet);
  const showCoinAddedToast = useShowCoinAddedToast(true);
  const { setLoading } = useRootLoadingView();
  const [error, setError] = useState<Error>();
  const [knownSet, setKnownSet] = useState<CardOfKnownSetError>();

  const finish = async (store: () => Promise<unknown>): Promise<void> => {
    // Hides the question about the known set before a replacement starts. If that fails with the
    // same error, it is asked again.
    setKnownSet(undefined);
    setLoading(true, t('cardSetup_loading'));
    try {
      // The toast needs exactly true. Any other resolved value still counts as success and opens
      // the wallet.
      if ((await store()) === true) showCoinAddedToast();
      goToWallet();
    } catch (failure) {
      // The finally block runs after this return too, so the loading view doesn't stay above the
      // alert.
      if (failure instanceof CardOfKnownSetError) return setKnownSet(failure);
      // The second alert is only tried if the first didn't take the error, so one failure opens at
      // most one of them.
      if (tellAlreadyOnboarded(showAlreadyOnboarded, failure) || otherWallet.tell(failure)) return;
      console.log('useCompleteSetup >>> error: ', (failure as Error).name);
      // A new object each time, so React sees a state change even if the same message comes twice
      // in a row.
      setError(new Error(SetupRoErrorI18nMapper.toMessage(failure) ?? t('cardSetting_error_notStored')));
    } finally {
      setLoading(false);
    }
  };

  /** A repair pairs a card again whose wallet is already on this phone. */
  const complete = (extendedKeyMap: ExtendedKeyMap, isRepair = false): Promise<void> => {
    // Read when called, not when rendered, because the card flows put the card into the store
    // during the setup.
    const cardInfo = requiredSetupRoActivatedCardInfo(getStore().getState());
    return finish(() =>
      isRepair
        ? OnboardCardService.takeBackHardwareCard(cardInfo, extendedKeyMap, RepairResult.Repaired)
        : OnboardCardService.createAndOnboardHardwareCard(cardInfo, { extendedKeyMap }),
    );
  };

  return {
    complete,
    alerts: (
      <>
        <AlreadyOnboardedAlert navigation={navigation} showAlertRef={showAlreadyOnboarded} />
        {otherWallet.alert}
        <TakePlaceAlert
          isVisible={!!knownSet}
          knownCardId={knownSet?.scannedCardId}
          newCardId={knownSet?.heldCard.cardId}
          onKeep={() => {
            // Keeping the known card stores nothing: it only becomes the current one.
            getStore().dispatch(currentCardActions.cardSwitched(knownSet?.scannedCardId));
            goToWallet();
          }}
          onReplace={() => {
            if (!knownSet) return;
            const { scannedCardId, heldCard } = knownSet;
            // Not awaited, because finish reports a failed replacement itself.
            void finish(() => OnboardCardService.changeOnboardHardwareCard(scannedCardId, heldCard));
          }}
        />
        <ErrorAlert error={error} />
      </>
    ),
  };
}
